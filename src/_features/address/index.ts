export { AddressesStack } from './AddressesStack';
export { postSaveAddress, usePostSaveAddress } from './requests';
export type { AddressesStackParams, AddressFlow } from './routeParams';
