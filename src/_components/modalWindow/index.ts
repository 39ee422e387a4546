export { ModalWindow } from './ModalWindow';
export { closeWindows, rememberWindow, useIsWindowOpen } from './openWindows';
export { WINDOW_TITLE } from './windowTitle';
