export { ModalWindow } from './ModalWindow';
export { closeWindows, rememberWindow, useIsWindowOpen } from './openWindows';
