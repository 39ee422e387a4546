import { lazyScreen } from '@/_components/lazyScreen';
import { LogoScreen } from './LogoScreen';

export const LoginNavigator = lazyScreen(
  async () => ({ default: (await import('@/_features/login/LoginNavigator')).LoginNavigator }),
  <LogoScreen />,
);
export const AppNavigator = lazyScreen(() => import('../navigators/AppNavigator'), <LogoScreen />);
