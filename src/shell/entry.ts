import './gestures';
import '@/platform/parts';
import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';
import { letMouseSwipe } from '@/_components';
import { TarvoDelivery } from './TarvoDelivery';

letMouseSwipe();

AppRegistry.registerComponent('TarvoDelivery', () => TarvoDelivery);
// The generated native projects and the browser page start the component that the toolkit registers.
registerRootComponent(TarvoDelivery);
