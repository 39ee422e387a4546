export type { IconName } from './Icon';
export { Icon } from './Icon';
