export { RELOAD_TAB_HEIGHT, RefreshControl } from './RefreshControl';
