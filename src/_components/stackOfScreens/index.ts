export { type Screens, type ScreensOf, StackOfScreens } from './StackOfScreens';
