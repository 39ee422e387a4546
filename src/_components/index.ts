export { Button, type ButtonColorScheme, type ButtonProps } from './button';
export { ButtonIcon } from './buttonIcon';
export { Dialog, type DialogProps, DialogWarning } from './dialog';
export { Icon, type IconName, type IconSet, iconFont } from './icon';
export { If } from './if';
export { Loader } from './loader';
export { ModalWindow } from './modalWindow';
export { Touchable } from './touchable';
