export { ToggleList, type ToggleListProps, type ToggleSide } from './ToggleList';
export { TopTabsToggle, type TopTabsToggleProps } from './TopTabsToggle';
