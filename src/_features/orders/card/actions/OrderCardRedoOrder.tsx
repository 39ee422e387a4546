import { colors } from '@/config/theme';
import type { ApiResponse, CartDiff, OrderProductLine, Pedido, RepeatOrderResult } from '@/records';
import { useSending } from '@/services/hooks';
import { sendOnce } from '@/services/http/lostReply';
import { openCart, useScreenNavigation } from '@/services/navigation';
import { Requests } from '@/services/requests';
import { useAppDispatch, useAppSelector } from '@/store';
import { invalidateLatestShoppingCartsQuery } from '@/store/actions/cart/latestCarts';
import { readCart } from '@/store/actions/cart/turn';
import { diffCarrinhoFinalizandoModal, showGeneralErrorModal } from '@/store/actions/noticeActions';
import { setPlace } from '@/store/actions/placeActions';
import { selectSignedInUsuario } from '@/store/selectors';
import { OrderCardCta } from '../OrderCardCta';

const hasChanges = ({ preco, disponibilidade, variacoes, estoque }: Partial<CartDiff>): boolean =>
  [preco, disponibilidade, variacoes, estoque].some((changes) => changes?.length);

function usePostRedoOrder({ order: { _id, place, produtos } }: { order: Pedido }) {
  const dispatch = useAppDispatch();
  const usuarioId = useAppSelector(selectSignedInUsuario)?._id ?? '';
  const navigation = useScreenNavigation();
  const { isSending: isRedoOrderLoading, send } = useSending();

  const showCart = ({
    hasLimitedPromotionalProductRemoved,
    promotionalProductsRemoved,
    diffs,
  }: Partial<RepeatOrderResult> = {}) => {
    dispatch(setPlace(place));
    openCart(place, { comesFromMyOrderScreen: true });
    if (hasLimitedPromotionalProductRemoved) dispatch(showGeneralErrorModal(promotionalProductsRemoved));
    if (diffs && hasChanges(diffs)) dispatch(diffCarrinhoFinalizandoModal(diffs));
  };

  const redoOrder = () =>
    send(async () => {
      try {
        const { r, data, errors } = await sendOnce<ApiResponse<RepeatOrderResult>>(
          () => Requests.getOrderDataByLittleCarCode(_id),
          async (isLost) => {
            // After a refusal the cart tells nothing: the products may have been in it before.
            if (!isLost) return false;
            const cart = await readCart(place._id, usuarioId);
            // An order's lines need not say which product they are of.
            const isHeld = ({ nome }: OrderProductLine) => cart?.produtos.some((line) => line.nome === nome);
            return produtos.every(isHeld);
          },
        );
        if (!r) dispatch(showGeneralErrorModal(errors?.join('\n')));
        else if (navigation.isFocused()) showCart(data);
        // The home counts what the cart holds now.
        else dispatch(invalidateLatestShoppingCartsQuery());
      } catch {
        dispatch(showGeneralErrorModal('Erro ao repetir pedido, por favor, tente novamente mais tarde.'));
      }
    });
  return { redoOrder, isRedoOrderLoading };
}

/** The same products once more: the server puts them into the cart of their place. */
export function OrderCardRedoOrder({ order }: { order: Pedido }) {
  const { redoOrder, isRedoOrderLoading } = usePostRedoOrder({ order });
  return (
    <OrderCardCta separator style={{ color: colors.brand20 }} loading={isRedoOrderLoading} onPress={redoOrder}>
      Repetir o pedido
    </OrderCardCta>
  );
}
