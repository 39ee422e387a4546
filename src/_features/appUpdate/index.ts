export { InAppUpdate } from './InAppUpdate';
export { UpdateAppModal } from './UpdateAppModal';
