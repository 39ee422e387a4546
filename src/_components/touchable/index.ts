export { slopAround, TouchArea, Touchable } from './Touchable';
