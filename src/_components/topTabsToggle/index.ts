export { ToggleList, type ToggleSide } from './ToggleList';
export { TopTabsToggle } from './TopTabsToggle';
