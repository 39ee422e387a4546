import type { DeliveryChoice } from '@/_features/delivery/deliveryChoice';
import { type PaymentPage, paymentKindOf } from '@/catalogue/payments/paymentKinds';
import type {
  Cart,
  ChosenPaymentMethod,
  Coupon,
  DeliveryAddress,
  Id,
  PaymentMethod,
  PaymentSelection,
  PlaceRecord,
  Reais,
} from '@/records';
import type { CashbackUse } from './benefits';
import type { CartBill } from './totals';

/**
 * All that an order needs, as it stands on the cart's screen. The screen works it out anew on every render, and it is what
 * the person sees: code that sends, asks or sums up something reads it here, not in the store.
 *
 *     const { finalize, isFinalizing, views } = useFinalizeCart(placeId, order, actions);
 *
 * `order` is missing while the cart is not known, is empty, or has become an order. What needs it longer, from the
 * confirmation to the outcome, keeps a copy.
 */
export type CartOrder = {
  cart: Cart & { _id: Id };
  place: PlaceRecord;
  /** False: the person picks the order up. */
  isDelivery: boolean;
  /** As the cart lists it, with this place's fee. Missing where the place does not deliver. */
  address?: DeliveryAddress;
  /** Without the server's word nothing can be delivered. */
  isAddressConfirmed: boolean;
  isCheckingAddress: boolean;
  delivery: DeliveryChoice;
  /**
   * Where the place delivers by schedule only, or has taken the chosen window back: "due" until a window is chosen,
   * "soldOut" when there is none to choose.
   */
  slot: 'free' | 'due' | 'soldOut';
  /** `{}`: none is chosen, which only an order with a total of 0 can do without. */
  payment: ChosenPaymentMethod;
  /** Cash handed over; 0: no change needed. Missing with cash: the person has to be asked (again). */
  changeValue?: Reais;
  bill: CartBill;
  /** Worth a free delivery; for the analytics. */
  hasFreeDelivery: boolean;
  /** The one that lowers the bill. A coupon that the chosen payment excludes stays with its cart, and is not here. */
  coupon?: Coupon;
  /** `bill.cashbackValue` above 0 is sent as `useCashback`. */
  cashback: CashbackUse & { earned: string };
  /** The person's note for the place. */
  observacao: string;
};

/**
 * Where the person pays an order that was just placed: in their wallet, which the cart opens, or on a page that opens above
 * the order. Undefined: there is nothing to pay now.
 */
export type NextPayment = 'wallet' | PaymentPage | undefined;

/** A wallet opens at once: its page is for those who come back to the order. Without a page there is a link, like a wallet's. */
export function paymentAfterOrder(payment: Partial<PaymentMethod>): NonNullable<NextPayment> {
  const { payOn = 'walletPage' } = paymentKindOf(payment);
  return payOn === 'walletPage' ? 'wallet' : payOn;
}

/** An order that a benefit pays in full needs no payment, whatever was chosen before. */
export function nextPaymentOf({ payment, bill }: CartOrder): NextPayment {
  if (!payment.isDigitalWalletPayment || bill.total === 0) return undefined;
  return paymentAfterOrder(payment);
}

/** What the cart's screen does for those who work on its order. */
export type CartActions = {
  /** Shows when the order can come, at the top of the screen, and the list of windows where there is one to choose. */
  chooseSlot(): void;
  /** Asks the server once more whether the place delivers to the address. */
  checkAddress(): void;
  /** Opens the payment picker. */
  choosePayment(): void;
  /** Keeps a way to pay for this cart. */
  selectPayment(selection: PaymentSelection): void;
  /** The cart has no way to pay any more. */
  forgetPayment(): void;
};
