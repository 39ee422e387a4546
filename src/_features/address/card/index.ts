export { AddressCard } from './AddressCard';
export { ADDRESS_TYPE_ICONS, ADDRESS_TYPE_LABELS, ENUM_PLACE_ADDRESS_TYPE } from './addressTypes';
