import { isSignInRoute, Routes } from '@/services/navigation/routes';
import type { RootState } from '@/store';

/** Where a link or a push finds the person; "closed" until a first screen has shown. */
export function whereabouts({ nav, location }: RootState): 'closed' | 'home' | 'signIn' | 'elsewhere' {
  const routeName = nav.screenAtual?.routeName;
  if (typeof routeName !== 'string') return 'closed';
  if (isSignInRoute(routeName)) return 'signIn';
  // A person who is choosing a first address comes from the home and returns to it.
  return routeName === Routes.placeLista || !location.destinoEntrega ? 'home' : 'elsewhere';
}
