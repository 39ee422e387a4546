export { type Screens, StackOfScreens } from './StackOfScreens';
