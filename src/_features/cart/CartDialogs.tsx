import { useState } from 'react';
import { ActionSheet, DialogWarning, Text } from '@/_components';
import { placeClosedButAcceptsOrderMessage } from '@/_features/place/placeClosedButAcceptsOrderMessage';
import { lineQuantity } from '@/catalogue/orderProducts/OrderProduct';
import { usePushToProduct } from '@/catalogue/products/productNavigation';
import { colors } from '@/config/theme';
import { checkIfIphoneModelIsIphoneXOrGreater } from '@/helpers/iphoneModel';
import type { CartProduct } from '@/records';
import type { CartParams } from '@/services/navigation/routeParams';
import { useAppDispatch } from '@/store';
import { alterProdutoQuantidade, removerCarrinho } from '@/store/actions/cartActions';
import { changeContainerInferiorColor } from '@/store/actions/navFlags';
import { registerEmptyCart, registerRemoveFromCart } from './analytics';
import type { CartOrder } from './order';

/** The line whose sheet is open, or the question whether to empty the cart. */
export type OpenCartDialog = CartProduct | 'empty';

type CartDialogsProps = { order: CartOrder; params: CartParams; open?: OpenCartDialog; onClose: () => void };

export function CartDialogs({ order, params, open, onClose }: CartDialogsProps) {
  const { cart, place } = order;
  const dispatch = useAppDispatch();
  const { pushToProduct } = usePushToProduct();
  const line = open === 'empty' ? undefined : open;

  const edit = () => {
    onClose();
    if (line) pushToProduct({ productToBeEdited: { ...line, productId: line.produtoId }, place });
  };
  const remove = () => {
    onClose();
    if (!line) return;
    registerRemoveFromCart(place, line);
    dispatch(alterProdutoQuantidade(place._id, line._id, 0));
  };
  const makeEmpty = () => {
    dispatch(removerCarrinho(place._id));
    if (checkIfIphoneModelIsIphoneXOrGreater()) dispatch(changeContainerInferiorColor(colors.sutil));
    registerEmptyCart(place, cart);
    onClose();
  };

  return (
    <>
      <ActionSheet
        visible={line !== undefined}
        title={line && `${lineQuantity(line)} ${line.nome}`}
        options={[
          { option: 'editar item', onPress: edit },
          { option: 'excluir item', onPress: remove },
        ]}
        onClose={onClose}
      />
      <DialogWarning
        visible={open === 'empty'}
        handleClose={onClose}
        title="Tem certeza que deseja retirar todos os produtos do carrinho?"
        primaryButton={{ textOne: 'sim', onPress: makeEmpty }}
        secondaryButton={{ textOne: 'não', onPress: onClose }}
      />
      {params.comesFromMyOrderScreen && <OrdersWhileClosed place={place} />}
    </>
  );
}

/** For a person who repeats an order: they have not seen the place, and may not know that it is closed. */
function OrdersWhileClosed({ place }: Pick<CartOrder, 'place'>) {
  const [isOpen, setIsOpen] = useState(!place.isAberto && place.aceitaPedidosFechado);
  const close = () => setIsOpen(false);
  return (
    <DialogWarning
      visible={isOpen}
      handleClose={close}
      position="center"
      title="Aceitamos pedidos!"
      description={
        <Text>
          Estamos fechados no momento,{'\n'}as entregas serão realizadas{'\n'}
          <Text face="montserratSemiBold" color="newBrandRed">
            {placeClosedButAcceptsOrderMessage(place)}.
          </Text>
        </Text>
      }
      primaryButton={{ textOne: 'entendi', onPress: close }}
    />
  );
}
