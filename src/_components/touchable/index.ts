export { slopAround, TouchArea } from './TouchArea';
export { Touchable } from './Touchable';
export type { TouchableProps } from './types';
