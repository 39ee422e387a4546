export type { ButtonProps } from './Button';
export { Button } from './Button';
export type { ButtonColorScheme } from './colorSchemes';
export { pill } from './shape';
