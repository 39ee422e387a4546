export { ModalWindow } from './ModalWindow';
export { closeWindows } from './openWindows';
