import { LogBox } from 'react-native';
import { lazyScreen } from '@/_components/lazyScreen';
import { type ScreensOf, StackOfScreens } from '@/_components/stackOfScreens';
import { ADDRESSES_STACK_ROUTES } from '@/services/navigation/routes';
import { WhereToDeliver } from './list/WhereToDeliver';

const AddressFormScreen = lazyScreen(() => import('./form/AddressFormScreen'), 'AddressFormScreen');
const ConfirmAddress = lazyScreen(() => import('./confirm/ConfirmAddress'), 'ConfirmAddress');
const CreateNewAddress = lazyScreen(() => import('./search/CreateNewAddress'), 'CreateNewAddress');
const SearchAddress = lazyScreen(() => import('./search/SearchAddress'), 'SearchAddress');
const SelectDeliveryAddress = lazyScreen(
  () => import('./checkoutPicker/SelectDeliveryAddress'),
  'SelectDeliveryAddress',
);

// The navigator warns of functions among the parameters: the callback that takes the chosen address is one.
LogBox.ignoreLogs(['Non-serializable values were found in the navigation state']);

const ADDRESSES_STACK_SCREENS: ScreensOf<'entregarOnde'> = {
  [ADDRESSES_STACK_ROUTES.WHERE_TO_DELIVER]: WhereToDeliver,
  [ADDRESSES_STACK_ROUTES.ADDRESS_FORM]: AddressFormScreen,
  [ADDRESSES_STACK_ROUTES.CONFIRM_ADRESS]: ConfirmAddress,
  [ADDRESSES_STACK_ROUTES.CREATE_NEW_ADDRESS]: CreateNewAddress,
  [ADDRESSES_STACK_ROUTES.SEARCH_ADDRESS]: SearchAddress,
  [ADDRESSES_STACK_ROUTES.SELECT_DELIVERY_ADDRESS]: SelectDeliveryAddress,
};

/** Everything from choosing an address to confirming a new one on the map. */
export const AddressesStack = () => (
  <StackOfScreens screens={ADDRESSES_STACK_SCREENS} options={{ gestureEnabled: true }} />
);
