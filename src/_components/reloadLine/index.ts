export { ReloadLine } from './ReloadLine';
