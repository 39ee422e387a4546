import type { ShoppingCartSummary } from '@/records';
import { openCart } from '@/services/navigation';
import { type RootState, useAppDispatch, useAppSelector } from '@/store';
import { toggleCartListModal } from '@/store/actions/noticeActions';
import { useOpenCarts } from '../queries/openCarts';
import { OpenCartsDialog } from './OpenCartsDialog';
import { registerNavigateAnalytic } from './registerNavigateAnalytic';

const selectUsableAddress = ({ location }: RootState) => {
  const { destinoEntrega: address, municipioDisponivel } = location;
  return municipioDisponivel && address?.logradouro && address.numero ? address : null;
};

/** The open carts above any screen, when a link or a push asks for them. */
export function NotificationCartListModal() {
  const dispatch = useAppDispatch();
  const carts = useOpenCarts(useAppSelector(selectUsableAddress));
  if (!carts) return null;

  const close = () => dispatch(toggleCartListModal({ openModal: false }));
  const handleCartItemPress = (cart: ShoppingCartSummary) => {
    registerNavigateAnalytic(cart);
    openCart(cart.place, { isLatestShoppingCartsVisible: true });
    close();
  };
  return <OpenCartsDialog visible carts={carts.shoppingCarts} onCartPress={handleCartItemPress} onClose={close} />;
}
