import './gestures';
import { AppRegistry } from 'react-native';
import { letMouseSwipe } from '@/_components';
import { register } from './register';
import { preloadNextScreen } from './root/rootNavigators';
import { TarvoDelivery } from './TarvoDelivery';

/** Puts the app on the screen. */
export function draw(): void {
  letMouseSwipe();
  AppRegistry.registerComponent('TarvoDelivery', () => TarvoDelivery);
  // The generated native projects and the browser page start the component that the toolkit registers.
  register(TarvoDelivery);
  // Whoever shows it runs it otherwise.
  preloadNextScreen().catch(() => {});
}
