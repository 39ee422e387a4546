import { LOGIN_STACK_ROUTES, Routes } from '@/services/navigation/routes';
import type { RootState } from '@/store';

const { LOGIN_SCREEN, INSERT_PHONE_CODE, SPLASH_SCREEN } = LOGIN_STACK_ROUTES;
const SIGN_IN_ROUTES: string[] = [LOGIN_SCREEN, INSERT_PHONE_CODE, SPLASH_SCREEN];

/** Where a link or a push finds the person; "closed" until a first screen has shown. */
export function whereabouts({ nav }: RootState): 'closed' | 'home' | 'signIn' | 'elsewhere' {
  const routeName = nav.screenAtual?.routeName;
  if (typeof routeName !== 'string') return 'closed';
  if (routeName === Routes.placeLista) return 'home';
  return SIGN_IN_ROUTES.includes(routeName) ? 'signIn' : 'elsewhere';
}
