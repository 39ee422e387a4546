export { CreateNewAddress } from './CreateNewAddress';
export { SearchAddress } from './SearchAddress';
