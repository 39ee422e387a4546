import type {
  Cart,
  ChosenPaymentMethod,
  Coupon,
  DeliveryAddress,
  FinalizeResult,
  Id,
  OrderListEntry,
  PlaceRecord,
  Reais,
} from '@/records';
import { NOTIFICATION_ACTIONS, PLACE_ACTIONS } from '../actionTypes';
import { isKnown, type PlaceCart, quantitiesOnShow, UNKNOWN_CART } from './placeCart';
import type { Changes } from './sliceReducer';

/** How the person wants to pay one cart; kept while the app runs. A wallet knows no change, so it has no amount. */
export type KeptPaymentChoice = {
  /** `{}`: none is chosen. */
  chosenFormOfPayment: ChosenPaymentMethod;
  /** Cash handed over; 0: no change needed. */
  changeValue?: Reais;
};

export type KeptPaymentChoices = Map<Id, KeptPaymentChoice>;

/** An order as this phone has sent it, with what the app needs of it once it is placed. */
export type SentOrder = {
  cart: Cart & { _id: Id };
  place: PlaceRecord;
  isDelivery: boolean;
  address?: DeliveryAddress;
  payment: ChosenPaymentMethod;
  coupon?: Coupon;
  hasFreeDelivery: boolean;
  bill: { cashbackValue: Reais; deliveryPrice: Reais; total?: Reais };
};

/** What the app remembers of the attempts to order a cart. */
export type CartTrace = {
  /**
   * The person's newest order while the cart was still there: when no answer names the order of this cart, it is the first
   * later one at its place. "unknown" when the cart was sent before that order was known: then the newest one may be the
   * cart's already.
   */
  lastOrder?: Pick<OrderListEntry, 'createdAt'> | 'none' | 'unknown';
  /** This phone has sent it and got no answer: the server may still place it. */
  lost?: SentOrder;
  /** The person has to let the app look for that order before they can send the cart again. */
  isInDoubt?: boolean;
  /** Its coupon has left it with an order that failed: it costs more than the person has read. */
  hasLostCoupon?: boolean;
};

export type CartsState = {
  /** The person's cart at each place, by place id; read one with `selectPlaceCart`. */
  carts: Record<Id, PlaceCart>;
  /** The place whose cart is open. Only screens change it, with `setPlace` or `getCarrinho`. */
  openCartPlaceId: Id | undefined;
  /** The place whose cart is on its way to become an order. */
  orderedPlaceId: Id | undefined;
  /** By cart id. */
  cartTraces: Record<Id, CartTrace>;
  /** By cart id. */
  littleCartIdAssociatedWithFormOfPayment: KeptPaymentChoices;
};

export const initialCarts = (): CartsState => ({
  carts: {},
  openCartPlaceId: undefined,
  orderedPlaceId: undefined,
  cartTraces: {},
  littleCartIdAssociatedWithFormOfPayment: new Map(),
});

type Changed = Partial<Omit<PlaceCart, 'quantities'>>;

function changePlaceCart(state: CartsState, placeId: Id, changed: Changed): Partial<CartsState> {
  const before = state.carts[placeId] ?? UNKNOWN_CART;
  const record = { ...before, ...(changed.cart && { isInDoubt: false }), ...changed };
  // Only some replies bring the addresses along.
  if (record.cart && !record.cart.addresses && before.cart?.addresses && record.cart._id === before.cart._id) {
    record.cart = { ...record.cart, addresses: before.cart.addresses };
  }
  if (record.cart !== before.cart || record.waiting !== before.waiting) {
    record.quantities = quantitiesOnShow(record.cart, record.waiting);
  }
  const carts = { ...state.carts, [placeId]: record };
  // A cart that is empty or gone needs no way to pay.
  const paidCartId = before.cart?._id;
  const isGone = isKnown(record) && (record.cart?._id !== paidCartId || record.cart?.quantidadeProdutos === 0);
  return paidCartId && isGone ? { carts, ...withoutChoice(state, paidCartId) } : { carts };
}

function withoutChoice({ littleCartIdAssociatedWithFormOfPayment: kept }: CartsState, cartId: Id) {
  if (!kept.has(cartId)) return {};
  const others = new Map(kept);
  others.delete(cartId);
  return { littleCartIdAssociatedWithFormOfPayment: others };
}

const orderOpenCart = ({ openCartPlaceId }: CartsState) => ({ orderedPlaceId: openCartPlaceId });

/** The server has taken the order: its cart is gone, and replies about it that are still on their way don't count. */
function forgetOrderedCart(state: CartsState): Partial<CartsState> {
  const { carts, orderedPlaceId } = state;
  const record = orderedPlaceId ? carts[orderedPlaceId] : undefined;
  if (!orderedPlaceId || !record) return {};
  // The request under way leaves the queue: its reply would be taken for that of the place's next read, and bring the
  // old cart back.
  const waiting = record.waiting.filter(({ id }) => id !== record.underWay);
  return {
    ...changePlaceCart(state, orderedPlaceId, { cart: null, status: 'idle', waiting, underWay: undefined }),
    ...withoutChoice(state, record.cart?._id ?? ''),
    orderedPlaceId: undefined,
  };
}

export const cartChanges = {
  [PLACE_ACTIONS.SET_PLACE]: (_state, place: PlaceRecord) => ({ place, openCartPlaceId: place._id }),
  [PLACE_ACTIONS.CART_OPENED]: 'openCartPlaceId',
  [PLACE_ACTIONS.PLACE_CART_CHANGED]: (state, { placeId, ...changed }: { placeId: Id } & Changed) =>
    changePlaceCart(state, placeId, changed),
  /** A cart belongs to the place that it names. An empty record, or none, belongs to the open place. */
  [PLACE_ACTIONS.CARRINHO_FETCHED]: (state, cart: Partial<Cart> = {}) => {
    const placeId = cart.place?._id ?? state.openCartPlaceId;
    return placeId ? changePlaceCart(state, placeId, { cart, status: 'ready' }) : {};
  },
  [PLACE_ACTIONS.CART_TRACED]: ({ cartTraces }, { cartId, ...known }: { cartId: Id } & CartTrace) => ({
    cartTraces: { ...cartTraces, [cartId]: { ...cartTraces[cartId], ...known } },
  }),
  [PLACE_ACTIONS.SET_LITTLE_CART_ID_ASSOCIATED_WITH_FORM_OF_PAYMENT]: 'littleCartIdAssociatedWithFormOfPayment',
  [NOTIFICATION_ACTIONS.CARRINHO_FINALIZANDO_OPEN_MODAL]: orderOpenCart,
  [NOTIFICATION_ACTIONS.CARRINHO_FINALIZANDO_OPEN_MODAL_DIGITAL_WALLET_PAYMENT]: orderOpenCart,
  [NOTIFICATION_ACTIONS.PASSANDO_CARTAO]: orderOpenCart,
  [NOTIFICATION_ACTIONS.CARRINHO_FINALIZANDO_SUCESSO]: forgetOrderedCart,
  [NOTIFICATION_ACTIONS.CARRINHO_FINALIZANDO_SUCESSO_WITH_DIGITAL_WALLET]: (state, _result: FinalizeResult) =>
    forgetOrderedCart(state),
} as const satisfies Changes<CartsState & { place: PlaceRecord | null }>;
