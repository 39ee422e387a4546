export type { IconName, IconSet } from './Icon';
export { Icon, iconFont } from './Icon';
