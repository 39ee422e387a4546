export { getAddresElementsFromGooglePlaceDetails as getAddressElements } from '@/helpers';
export {
  maskPostalCode,
  normalizeAddressNumber,
  removeSpecialCharacters,
  shortenMiddle,
  titleCase,
  WITHOUT_NUMBER_TEXT,
} from './addressTexts';
export {
  type AddressFormErrors,
  type AddressFormValues,
  isUsableAddress,
  validateAddress,
  validateAddressForm,
} from './validation';
export { withFirst } from './withFirst';
