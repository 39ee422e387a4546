import { useState } from 'react';
import { type DeliveryChoice, LOST_DELIVERY, STANDARD_DELIVERY } from '@/_features/delivery/deliveryChoice';
import { isScheduleOnly, useSlotsOf } from '@/_features/delivery/queries/slots';
import { SIGLA_DINHEIRO } from '@/config/constants';
import type { Cart, ChosenPaymentMethod, Id, PlaceRecord } from '@/records';
import { useAppSelector } from '@/store';
import { allowsCoupon, type CashbackChoice, isEmptyBalance } from './benefits';
import type { CartOrder } from './order';
import { billOf, changeFor, freeDeliveryOf } from './totals';
import { useCartAddress } from './useCartAddress';
import { useCartCashback } from './useCartCashback';

type Choices = {
  isDelivery: boolean;
  delivery: DeliveryChoice;
  observacao: string;
  /** Missing until the person has chosen. */
  cashback?: CashbackChoice;
};

const NOTHING_CHOSEN: Choices = {
  isDelivery: true,
  delivery: STANDARD_DELIVERY,
  observacao: '',
  cashback: undefined,
};

/** What the person has chosen for this cart. Another cart begins without choices. */
function useChoices(cartId: Id | undefined) {
  const [{ of, ...choices }, set] = useState({ of: cartId, ...NOTHING_CHOSEN });
  if (of !== cartId) set({ of: cartId, ...NOTHING_CHOSEN });
  const choose = (changed: Partial<Choices>) => set((now) => (now.of === cartId ? { ...now, ...changed } : now));
  return { choices: of === cartId ? choices : NOTHING_CHOSEN, choose };
}

const NO_PAYMENT: ChosenPaymentMethod = {};
const NO_CART: Partial<Cart> = {};

/** The order that a place's cart would become now, and what goes into it. `isSettled`: the cart on show is the server's. */
export function useCartOrder(cart: Partial<Cart> = NO_CART, isSettled: boolean) {
  const { choices, choose } = useChoices(cart._id);
  const { isDelivery, delivery, observacao } = choices;
  const place: Partial<PlaceRecord> = cart.place ?? {};

  const { address, isConfirmed, isChecking, isNew, checkAgain } = useCartAddress(cart, isSettled);
  const { state: slots, isFetching: isReadingSlots, isLost } = useSlotsOf(cart.place);
  if (isLost(delivery)) choose({ delivery: LOST_DELIVERY });
  const { isOffered, balance, earned, balanceState, isAccumulateOnly } = useCartCashback(cart);
  const coupon = useAppSelector((state) =>
    state.coupon.couponsAssociatedWithCart.find(({ cartId }) => cartId && cartId === cart._id),
  );
  const kept = useAppSelector(({ places }) => places.littleCartIdAssociatedWithFormOfPayment.get(cart._id ?? ''));

  const payment = kept?.chosenFormOfPayment ?? NO_PAYMENT;
  const chosen = choices.cashback ?? (isAccumulateOnly ? 'accumulateCashback' : '');
  // The balance may have been spent on another phone since.
  const choice = chosen === 'useCashback' && isEmptyBalance(balance) ? '' : chosen;
  const [lastEarned, setLastEarned] = useState(cart.totalValueCashback);
  if (cart.totalValueCashback !== lastEarned) {
    setLastEarned(cart.totalValueCashback);
    // A cart that earns nothing can't save anything up.
    if (!cart.totalValueCashback && choice === 'accumulateCashback') choose({ cashback: '' });
  }
  const cashback = { isOffered, balance, choice, earned };
  const terms = { cart, isDelivery, address, payment, coupon, cashback };
  const bill = billOf(terms);
  const freeDelivery = freeDeliveryOf(place, cart, address);
  const needsSlot = isScheduleOnly(cart.place);
  const slotOf = (): CartOrder['slot'] => {
    if (!needsSlot && !delivery.isLost) return 'free';
    if (slots === 'soldOut' || slots === 'none') return 'soldOut';
    return delivery.scheduleDelivery ? 'free' : 'due';
  };

  const order: CartOrder | undefined =
    cart._id && cart.place && cart.quantidadeProdutos
      ? {
          cart: cart as CartOrder['cart'],
          place: cart.place,
          isDelivery,
          address,
          isAddressConfirmed: isConfirmed,
          isCheckingAddress: isChecking,
          delivery,
          slot: slotOf(),
          payment,
          changeValue: changeFor(kept?.changeValue, bill.total),
          bill,
          hasFreeDelivery: isDelivery && freeDelivery.isReached,
          coupon: coupon && allowsCoupon(payment, coupon) && !bill.cashbackValue ? coupon : undefined,
          cashback,
          observacao,
        }
      : undefined;

  return {
    order,
    choose,
    /** The cart's coupon, whether the chosen payment allows it or not. */
    tiedCoupon: coupon,
    isAccumulateOnly,
    balanceState,
    missingForFreeDelivery: isDelivery ? freeDelivery.missing : undefined,
    /** Cash may exclude a benefit that the order has now. */
    totalInCash: billOf({ ...terms, payment: { sigla: SIGLA_DINHEIRO } }).total,
    isAddressNew: isNew,
    checkAddress: checkAgain,
    isWaitingForSlots: delivery.scheduleDelivery ? isReadingSlots : needsSlot && slots === 'loading',
  };
}
