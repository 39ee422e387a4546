export type { IconName } from './Icon';
export { Icon, iconFont } from './Icon';
