export { ConfirmAddress } from './ConfirmAddress';
