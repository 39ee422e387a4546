import type { Id, ShoppingCartSummary } from '@/records';
import { goBack, openCart } from '@/services/navigation';
import { useAppDispatch } from '@/store';
import { setPlace } from '@/store/actions/placeActions';
import { OpenCartsDialog } from './OpenCartsDialog';
import { registerNavigateAnalytic } from './registerNavigateAnalytic';

type CartListModalProps = {
  visible: boolean;
  carts: ShoppingCartSummary[];
  onClose: () => void;
  /** The one to highlight. */
  selectedCartId?: Id;
  /** Leaves the screen on show first, so that the chosen cart takes its place. */
  shouldGoBackBeforeNavigating?: boolean;
};

export function CartListModal({ shouldGoBackBeforeNavigating = false, ...dialog }: CartListModalProps) {
  const dispatch = useAppDispatch();
  const handleCartItemPress = (cart: ShoppingCartSummary) => {
    registerNavigateAnalytic(cart);
    dispatch(setPlace(cart.place));
    if (shouldGoBackBeforeNavigating) goBack();
    openCart(cart.place, { isLatestShoppingCartsVisible: true });
    dialog.onClose();
  };
  return <OpenCartsDialog {...dialog} onCartPress={handleCartItemPress} />;
}
