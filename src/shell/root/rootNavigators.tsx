import { lazyScreen } from '@/_components/lazyScreen';
import { localStorageItems } from '@/services/storage';
import AppNavigator from '../navigators/AppNavigator';
import { LogoScreen } from './LogoScreen';

/** In a function, since the code of `LogoScreen` runs as soon as its name is read. */
const Waiting = () => <LogoScreen />;

export const LoginNavigator = lazyScreen(
  () => import('@/_features/login/LoginNavigator'),
  'LoginNavigator',
  <Waiting />,
);

/** Runs the navigator's code ahead of time: a module runs when its name is first read. */
export const runAppNavigator = () => void AppNavigator;

/** The next screen's code runs while the server still looks at the session. */
export async function preloadNextScreen(): Promise<void> {
  if (await localStorageItems.token.get()) runAppNavigator();
  else await LoginNavigator.preload();
}
