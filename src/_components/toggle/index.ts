export { SwitchMark, Toggle } from './Toggle';
