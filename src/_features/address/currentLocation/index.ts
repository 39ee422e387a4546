export { CurrentLocationButton } from './CurrentLocationButton';
export { useGetAddressFromCoordinates } from './getAddressFromCoordinates';
export { NewAddressEntries } from './NewAddressEntries';
