import { LOGIN_STACK_ROUTES, Routes } from '@/services/navigation/routes';
import type { RootState } from '@/store';

const SIGN_IN_ROUTES: string[] = Object.values(LOGIN_STACK_ROUTES);

/** Where a link or a push finds the person; "closed" until a first screen has shown. */
export function whereabouts({ nav, location }: RootState): 'closed' | 'home' | 'signIn' | 'elsewhere' {
  const routeName = nav.screenAtual?.routeName;
  if (typeof routeName !== 'string') return 'closed';
  if (SIGN_IN_ROUTES.includes(routeName)) return 'signIn';
  // Whoever is choosing a first address has left the home for nothing else, and comes back to it.
  return routeName === Routes.placeLista || !location.destinoEntrega ? 'home' : 'elsewhere';
}
