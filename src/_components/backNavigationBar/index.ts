export { BackNavigationBar, type BackNavigationBarProps } from './BackNavigationBar';
