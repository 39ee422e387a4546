export { CartListItem } from './openCarts/CartListItem';
export { CartListModal } from './openCarts/CartListModal';
export { getLatestShoppingCarts, useGetLatestShoppingCarts } from './openCarts/getLatestShoppingCarts';
export { NotificationCartListModal } from './openCarts/NotificationCartListModal';
export { useOpenCarts } from './openCarts/useOpenCarts';
