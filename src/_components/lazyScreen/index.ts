export { lazyScreen } from './lazyScreen';
export { WaitingScreen } from './WaitingScreen';
