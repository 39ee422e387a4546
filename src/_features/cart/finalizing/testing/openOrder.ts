import { STANDARD_DELIVERY } from '@/_features/delivery/deliveryChoice';
import type { Cart, ChosenPaymentMethod } from '@/records';
import { setLittleCartIdAssociatedWithFormOfPayment } from '@/store/actions/cartActions';
import { selectPlaceCart } from '@/store/selectors';
import { signedInStore } from '@/store/testing/signedInStore';
import type { Sandbox } from '../../../../../sandbox/server';
import { idOf } from '../../../../../sandbox/server/ids';
import type { CartOrder } from '../../order';
import { billOf } from '../../totals';
import { loadCart } from '../fate';
import { finalizeLittlecart } from '../orderCart';
import { PACE } from '../sendOrder';

export const DONA_NICE = idOf('b1', 1);
export const FINALIZE = '/carrinhos/finalizar-v2';
export const CART = '/carrinhos/place/*/usuario/*';

export const CASH = { nome: 'Dinheiro', sigla: 'DINHEIRO' };
export const CARD = { sigla: 'GATEWAY', pagamentoOnline: true };
export const PIX = { nome: 'PIX', sigla: 'PIX_CARTEIRAS_DIGITAIS', isDigitalWalletPayment: true };
export const PICPAY = { nome: 'PicPay', sigla: 'PICPAY_CARTEIRAS_DIGITAIS', isDigitalWalletPayment: true };
export const GOOGLE_PAY = {
  nome: 'Google Pay',
  sigla: 'GOOGLE_PAY_CARTEIRAS_DIGITAIS',
  isDigitalWalletPayment: true,
  nonce: 'nonce-1',
};

/** Nobody waits for a server that answers at once. */
export function hurry() {
  Object.assign(PACE, { refusal: 5, unlisted: [5] });
  Object.assign(PACE.looks, { refusal: [5], unanswered: [5, 5, 5], error: [5, 5, 5] });
}

/** Ana's cart of soup on her phone, up to the press that confirms it. Each call opens it on another phone, or anew. */
export async function openOrder(
  marketplace: Sandbox,
  payment: ChosenPaymentMethod = CASH,
  members: Partial<CartOrder> = {},
) {
  const opened = signedInStore(marketplace);
  const { dispatch, state } = opened;
  await dispatch(loadCart(DONA_NICE));
  const cartNow = () => selectPlaceCart(DONA_NICE)(state()).cart;

  /** What the screen makes of the cart that it shows. */
  const orderNow = (chosen = payment): CartOrder => {
    const cart = cartNow() as Cart & { _id: string };
    const address = cart.addresses[0];
    const cashback = { isOffered: false, choice: '', earned: '' } as const;
    const choice = { chosenFormOfPayment: chosen, changeValue: 0 };
    dispatch(setLittleCartIdAssociatedWithFormOfPayment(new Map([[cart._id, choice]])));
    return {
      cart,
      place: cart.place,
      isDelivery: true,
      address,
      isAddressConfirmed: true,
      isCheckingAddress: false,
      delivery: STANDARD_DELIVERY,
      slot: 'free',
      payment: chosen,
      changeValue: 0,
      bill: billOf({ cart, isDelivery: true, address, payment: chosen, cashback }),
      hasFreeDelivery: false,
      cashback,
      observacao: '',
      ...members,
    };
  };
  const order = orderNow();
  const placedBefore = marketplace.db.orders.all().length;
  const confirm = (confirmed = order) =>
    dispatch(finalizeLittlecart(confirmed, { whenProductIsLacking: 'SUGGEST', isCoverNeeded: false }));
  return {
    ...opened,
    order,
    orderNow,
    confirm,
    newOrders: () => marketplace.db.orders.all().slice(placedBefore),
    notice: () => state().notification,
    cartNow,
    trace: () => state().places.cartTraces[order.cart._id] ?? {},
  };
}
