export type { DialogProps } from './Dialog';
export { Dialog } from './Dialog';
export { DialogWarning } from './DialogWarning';
