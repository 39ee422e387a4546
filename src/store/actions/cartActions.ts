import type { CartAnalytics, Id, PlaceProduct, ProductTileAnalytics, Variation } from '@/records';
import type { AppThunk } from '@/store';
import { PLACE_ACTIONS } from '../actionTypes';
import { selectPlaceCart, selectPlaceIdOf, selectSignedInUsuario } from '../selectors';
import { afterPresses, type CartOutcome, type Press } from '../slices/placeCart';
import { setIsLoginToPurchaseModalVisible } from './auth/purchaseSignIn';
import { ABOVE_STOCK, wishForCart } from './cart/queue';
import { showGeneralErrorModal } from './notices/overlays';

export type { CartOutcome } from '../slices/placeCart';
export { registerAddToCart } from './cart/analytics';
export { GET_LATEST_SHOPPING_CARTS, invalidateLatestShoppingCartsQuery } from './cart/latestCarts';
export * from './cart/payment';

/*
 * A screen says what the person wants of the cart at a place, and shows what `selectPlaceCart(placeId)` holds:
 *
 *     const { cart, status } = useAppSelector(selectPlaceCart(place._id));
 *     const quantity = useAppSelector(selectProductQuantity(place._id, product._id));
 *     const isChanging = useAppSelector(selectIsCartChanging(place._id));
 *
 *     dispatch(updateCartProductQuantity({ product, operation: 'increment', analytics }));
 *     const { status } = await dispatch(addProdutoCarrinho({ product, variacoes, quantidade, observacao, analytics }));
 *
 * Quantities on show follow a press at once. The queue of the place sends one request at a time, looks up the cart's id
 * and the line when it sends, reads the cart first where it is not known yet, and tells the person what was refused or has
 * failed: screens wait for an outcome only when they have something of their own to do with it, and set no flags.
 */

const DROPPED: CartOutcome = { status: 'dropped' };

const askToSignIn =
  (product: PlaceProduct): AppThunk<CartOutcome> =>
  (dispatch) => {
    dispatch(setIsLoginToPurchaseModalVisible({ isVisible: true, analytics: { productId: product._id } }));
    return DROPPED;
  };

type QuantityStep = Press & {
  product: PlaceProduct;
  /** Typed on the product's screen; without one the line keeps its own. */
  observacao?: string;
  /** What the list says of its tile, with the place's layout. */
  analytics: ProductTileAnalytics & { layout: string };
};

/** One press on a product's plus or minus. The presses of a burst are sent as one total, once the person has stopped. */
export const updateCartProductQuantity =
  ({ product, operation, multipleToApply, observacao, analytics }: QuantityStep): AppThunk<Promise<CartOutcome>> =>
  async (dispatch, getState) => {
    const placeId = selectPlaceIdOf(product)(getState());
    if (!selectSignedInUsuario(getState())) return dispatch(askToSignIn(product));
    if (!placeId) return DROPPED;
    const press = { operation, multipleToApply };
    const quantity = selectPlaceCart(placeId)(getState()).quantities[product._id] ?? 0;
    if (afterPresses(quantity, product, [press]).isAboveStock) {
      dispatch(showGeneralErrorModal(ABOVE_STOCK));
      return { status: 'refused', errors: [ABOVE_STOCK] };
    }
    return dispatch(wishForCart(placeId, { kind: 'steps', product, presses: [press], observacao, analytics }));
  };

type NewLine = {
  product: PlaceProduct;
  /** The product's variations, cut down to the chosen options. */
  variacoes: Variation[];
  quantidade: number;
  observacao: string;
  analytics: CartAnalytics;
};

/** "adicionar": a line of its own, also when the cart holds the product already. Records "add_to_cart". */
export const addProdutoCarrinho =
  (line: NewLine): AppThunk<Promise<CartOutcome>> =>
  async (dispatch, getState) => {
    if (!selectSignedInUsuario(getState())) return dispatch(askToSignIn(line.product));
    const placeId = selectPlaceIdOf(line.product)(getState());
    return placeId ? dispatch(wishForCart(placeId, { kind: 'add', ...line })) : DROPPED;
  };

type LineEdit = {
  placeId: Id;
  /** The line's id, or that of a product with controls, whose line may not exist yet. */
  produtoCarrinhoId: Id;
  /** What is left out stays as it is; so do the options when the list is empty. */
  variacoes?: Variation[];
  /** The new total. */
  quantidade?: number;
  observacao?: string;
  analytics: CartAnalytics;
};

/** A line's new options, quantity or note. */
export const editCarrinho = ({ placeId, produtoCarrinhoId, ...edit }: LineEdit): AppThunk<Promise<CartOutcome>> =>
  wishForCart(placeId, { kind: 'line', lineId: produtoCarrinhoId, ...edit });

/** A line's new quantity from the cart itself; 0 removes the line. */
export const alterProdutoQuantidade = (
  placeId: Id,
  produtoCarrinhoId: Id,
  quantidade: number,
): AppThunk<Promise<CartOutcome>> => wishForCart(placeId, { kind: 'line', lineId: produtoCarrinhoId, quantidade });

/** Empties a place's cart, and drops the changes that still waited. */
export const removerCarrinho = (placeId: Id): AppThunk<Promise<CartOutcome>> => wishForCart(placeId, { kind: 'empty' });

/** The cart at that place is the one on show (again): what is chosen for "the cart" is chosen for it. */
export const showCartOf = (placeId: Id) => ({ type: PLACE_ACTIONS.CART_OPENED, payload: placeId });

/** A screen opens the person's cart at a place: it is read, and becomes the open one. A guest has none. */
export const getCarrinho =
  (placeId?: Id, shouldFetchAddress?: boolean): AppThunk<Promise<CartOutcome>> =>
  async (dispatch, getState) => {
    if (!placeId || !selectSignedInUsuario(getState())) return DROPPED;
    dispatch(showCartOf(placeId));
    dispatch({ type: PLACE_ACTIONS.PLACE_CART_CHANGED, payload: { placeId, status: 'loading' } });
    return dispatch(wishForCart(placeId, { kind: 'read', shouldFetchAddress }));
  };
