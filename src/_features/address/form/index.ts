export { AddressFormScreen } from './AddressFormScreen';
