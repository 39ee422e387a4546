export { ModalWindow } from './ModalWindow';
export { WindowKind } from './WindowKind';
