import { useEffect, useEffectEvent } from 'react';
import type { Id, ShoppingCartSummary } from '@/records';
import { AnalyticsAdapter } from '@/services/analytics';
import { goBack, openCart } from '@/services/navigation';
import { useAppDispatch, useAppSelector } from '@/store';
import { showGeneralErrorModal, toggleCartListModal } from '@/store/actions/noticeActions';
import { setPlace } from '@/store/actions/placeActions';
import { selectUsableAddress, useReadOpenCarts } from '../queries/openCarts';
import { OpenCartsDialog } from './OpenCartsDialog';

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

/** The open carts above any screen, when a link or a push asks for them. */
export function NotificationCartListModal() {
  const dispatch = useAppDispatch();
  const { carts, areMissing, hasFailed } = useReadOpenCarts(useAppSelector(selectUsableAddress));
  const close = () => dispatch(toggleCartListModal({ openModal: false }));

  // Otherwise the list would come up later, when the person next puts something into a cart.
  const giveUp = useEffectEvent(() => {
    if (hasFailed) {
      dispatch(showGeneralErrorModal('Não foi possível carregar seus carrinhos. Tente novamente em instantes.'));
    } else close();
  });
  useEffect(() => {
    if (areMissing) giveUp();
  }, [areMissing]);

  if (!carts) return null;
  const handleCartItemPress = (cart: ShoppingCartSummary) => {
    registerNavigateAnalytic(cart);
    openCart(cart.place, { isLatestShoppingCartsVisible: true });
    close();
  };
  return <OpenCartsDialog visible carts={carts.shoppingCarts} onCartPress={handleCartItemPress} onClose={close} />;
}

function registerNavigateAnalytic({ _id, place }: ShoppingCartSummary): void {
  const { nomeExibicao, municipioId } = place;
  AnalyticsAdapter.registerEventOnDatabase('USUARIO_ACESSA_CARRINHO_VIA_LISTAGEM', {
    carrinhoId: _id,
    place: { _id: place._id, nomeExibicao, municipioId },
  });
}
