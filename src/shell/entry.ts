import { registerRootComponent } from 'expo';
import { FirstScreen } from './FirstScreen';

registerRootComponent(FirstScreen);
