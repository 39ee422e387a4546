export { Dialog } from './Dialog';
export { DialogFailure } from './DialogFailure';
export { DialogWarning } from './DialogWarning';
