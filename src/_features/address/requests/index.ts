export { useDeleteAddress } from './deleteAddress';
export { GET_ADDRESS_BY_USER_ID_KEY, useGetAddressesByUserId } from './getAddressesByUserId';
export { postSaveAddress, usePostSaveAddress } from './postSaveAddress';
export { usePostSelectAddressAnalytic } from './postSelectAddressAnalytic';
