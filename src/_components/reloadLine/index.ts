export { RefreshFailure } from './RefreshFailure';
export { ReloadLine } from './ReloadLine';
