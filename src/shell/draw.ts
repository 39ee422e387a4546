import './gestures';
import { AppRegistry } from 'react-native';
import { letMouseSwipe } from '@/_components';
import { nativeSplash } from '@/platform/splash';
import { register } from './register';
import { preloadNextScreen } from './root/rootNavigators';
import { TarvoDelivery } from './TarvoDelivery';

/** Puts the app on the screen. */
export function draw(): void {
  nativeSplash.setOptions({ fade: true, duration: 220 });
  letMouseSwipe();
  AppRegistry.registerComponent('TarvoDelivery', () => TarvoDelivery);
  // The generated native projects and the browser page start the component that the toolkit registers.
  register(TarvoDelivery);
  // Where this fails, the navigator loads the screen when it shows it.
  preloadNextScreen().catch(() => {});
}
