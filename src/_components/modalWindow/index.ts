export { ModalWindow } from './ModalWindow';
export { closeWindows, useIsWindowOpen } from './openWindows';
