export { useGetAddressLatLong } from './getAddressLatLong';
export { useGetCityInfo } from './getCityInfo';
export { useGetPlaceIdAddressDetails } from './getPlaceIdAddressDetails';
export { usePostUserLocationAnalytic } from './postUserLocationAnalytic';
