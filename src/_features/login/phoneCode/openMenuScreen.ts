import { navigate } from '@/services/navigation';
import { ROOT_ROUTES, Routes } from '@/services/navigation/routes';

/** Back from a screen above the tabs to one of the menu's, where the number change began. */
export const openMenuScreen = (screen: 'usuarioMenu' | 'insertNewPhoneNumber'): void =>
  navigate(ROOT_ROUTES.MAIN, {
    screen: Routes.tabMainFlow,
    params: { screen: Routes.usuarioFlow, params: { screen } },
  });
