export { SelectDeliveryAddress } from './SelectDeliveryAddress';
