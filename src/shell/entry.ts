import './gestures';
import '@/platform/parts';
import { AppRegistry } from 'react-native';
import { letMouseSwipe } from '@/_components';
import { register } from './register';
import { setOut } from './root/setOut';
import { TarvoDelivery } from './TarvoDelivery';

letMouseSwipe();

AppRegistry.registerComponent('TarvoDelivery', () => TarvoDelivery);
// The generated native projects and the browser page start the component that the toolkit registers.
register(TarvoDelivery);
// In a browser the toolkit's start brings what loads further code.
setOut();
