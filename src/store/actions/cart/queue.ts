import { colors } from '@/config/theme';
import { checkIfIphoneModelIsIphoneXOrGreater } from '@/helpers/iphoneModel';
import { alerts } from '@/platform/alerts';
import type { Cart, Id } from '@/records';
import { Routes } from '@/services/navigation/routes';
import type { AppThunk } from '@/store';
import { PLACE_ACTIONS } from '../../actionTypes';
import { selectPlaceCart, selectSignedInUsuario } from '../../selectors';
import { afterPresses, type CartOutcome, type CartWish, isKnown, lineOf, type PlaceCart } from '../../slices/placeCart';
import { failureText, sendError } from '../errorActions';
import { changeContainerInferiorColor } from '../navFlags';
import { showGeneralErrorModal } from '../notices/overlays';
import { compareWithLatestShoppingCarts, invalidateLatestShoppingCartsQuery } from './latestCarts';
import type { CartChange, CartRequest } from './requests';
import { type Ended, makeChange, makeRead } from './turn';
import { isChange, join, type Wanted, wishFor } from './wishes';

export const ABOVE_STOCK = 'Você atingiu o limite de estoque desse produto';

const FAILED: CartOutcome = { status: 'failed' };
const DROPPED: CartOutcome = { status: 'dropped' };

const change = (placeId: Id, changed: Partial<Omit<PlaceCart, 'quantities'>>) => ({
  type: PLACE_ACTIONS.PLACE_CART_CHANGED,
  payload: { placeId, ...changed },
});

/** Puts a wish into the queue of a place's cart, and resolves to how it ended. */
export const wishForCart =
  (placeId: Id, wanted: Wanted): AppThunk<Promise<CartOutcome>> =>
  (dispatch, getState) => {
    const { waiting, joined } = join(selectPlaceCart(placeId)(getState()), wishFor(wanted));
    dispatch(change(placeId, { waiting }));
    dispatch(goOn(placeId));
    return joined.outcome;
  };

/** Log-out: nothing that waits is sent any more. */
export const dropCartWishes = (): AppThunk => (dispatch, getState) => {
  for (const [placeId, { waiting }] of Object.entries(getState().places.carts)) {
    for (const { settle } of waiting) settle(DROPPED);
    dispatch(change(placeId, { waiting: [] }));
  }
};

/** Begins what is due next, unless a request of the place's cart is under way. */
const goOn =
  (placeId: Id): AppThunk =>
  (dispatch, getState) => {
    const record = selectPlaceCart(placeId)(getState());
    const { waiting, underWay } = record;
    if (underWay !== undefined || waiting.length === 0) return;
    const now = performance.now();
    const next = waiting.find(({ dueAt }) => dueAt <= now);
    if (!next) {
      // A timer may ring a little early: then this sets another.
      setTimeout(() => dispatch(goOn(placeId)), Math.min(...waiting.map(({ dueAt }) => dueAt)) - now);
      return;
    }
    // A change needs the cart's id and its lines: while they are not known, a read comes first.
    const isReadFirst = isChange(next) && !isKnown(record);
    const read = () => waiting.find((one) => !isChange(one)) ?? wishFor({ kind: 'read', shouldFetchAddress: true });
    dispatch(takeTurn(placeId, isReadFirst ? read() : next));
  };

const takeTurn =
  (placeId: Id, wish: CartWish): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const usuarioId = selectSignedInUsuario(getState())?._id;
    if (!usuarioId) return;
    const isUnknown = !isKnown(selectPlaceCart(placeId)(getState()));
    dispatch(change(placeId, { underWay: wish.id, ...(isUnknown && { status: 'loading' }) }));
    const ended = await (isChange(wish)
      ? dispatch(makeChange(placeId, usuarioId, wish))
      : dispatch(makeRead(placeId, usuarioId, wish.shouldFetchAddress)));
    dispatch(endTurn(placeId, wish, ended));
    wish.settle(ended.outcome);
    dispatch(goOn(placeId));
  };

/** The status after a turn. A change that brought a cart counts as a read that went well. */
function statusAfter({ status }: PlaceCart, waiting: CartWish[], hasCart: boolean): PlaceCart['status'] {
  if (status === 'loading' && !waiting.every(isChange)) return 'loading';
  if (hasCart) return 'ready';
  return status === 'loading' ? 'failed' : status;
}

const endTurn =
  (placeId: Id, wish: CartWish, { outcome, cart, mustReadAgain, isGone, failure, action }: Ended): AppThunk =>
  (dispatch, getState) => {
    const record = selectPlaceCart(placeId)(getState());
    let waiting = record.waiting.filter(({ id }) => id !== wish.id);
    // An order has taken the cart meanwhile, so this outcome is out of date.
    if (record.underWay !== wish.id) {
      dispatch(change(placeId, { waiting }));
      return;
    }

    // The cart could not be read either, so the changes that wait would fail too, one slow try after the other.
    const isCutOff = outcome.status === 'failed' && !cart && (isChange(wish) || !isKnown(record));
    const givenUp = isCutOff ? waiting.filter(isChange) : [];
    for (const { settle } of givenUp) settle(FAILED);
    waiting = waiting.filter((one) => !givenUp.includes(one as CartChange));

    const failedAction = outcome.status === 'failed' ? (action ?? givenUp.map(actionOf)[0]) : undefined;
    const isFailureTold = record.isFailureTold || failedAction !== undefined;
    dispatch(
      change(placeId, {
        underWay: undefined,
        waiting,
        ...(cart && { cart }),
        ...(isCutOff && isChange(wish) && { isInDoubt: true }),
        status: isCutOff || isGone ? 'failed' : statusAfter(record, waiting, cart !== undefined),
        isGone,
        isFailureTold: isFailureTold && waiting.some(isChange),
      }),
    );

    if (failedAction) dispatch(reportFailure(failedAction, record.cart?._id, failure));
    if (failedAction && !record.isFailureTold) showFailureAlert();
    if (outcome.status === 'refused' && action) dispatch(showGeneralErrorModal(outcome.errors.join('\n')));
    if (cart && !isKnown(record) && waiting.some((one) => isAboveStock(one, cart))) {
      dispatch(showGeneralErrorModal(ABOVE_STOCK));
    }
    if (cart && placeId === getState().places.openCartPlaceId) dispatch(colourBelowCart(cart, wish));
    // Also after a refusal: its reason may be that the cart was changed elsewhere.
    if (isChange(wish) && !isCutOff && outcome.status !== 'dropped') dispatch(invalidateLatestShoppingCartsQuery());
    else if (cart) dispatch(compareWithLatestShoppingCarts(placeId, cart));
    if (mustReadAgain) dispatch(wishForCart(placeId, { kind: 'read', shouldFetchAddress: true }));
  };

/** Presses made before the cart was known may ask for more than there is. */
const isAboveStock = (wish: CartWish, { produtos }: Partial<Cart>): boolean =>
  wish.kind === 'steps' &&
  afterPresses(lineOf(produtos, wish.product._id)?.quantidade ?? 0, wish.product, wish.presses).isAboveStock;

const colourBelowCart =
  ({ quantidadeProdutos }: Partial<Cart>, wish: CartWish): AppThunk =>
  (dispatch, getState) => {
    if (!quantidadeProdutos && wish.kind === 'line') dispatch(changeContainerInferiorColor(colors.sutil));
    if (wish.kind !== 'read' || !checkIfIphoneModelIsIphoneXOrGreater()) return;
    const routeName = getState().nav.screenAtual?.routeName;
    if (!quantidadeProdutos) dispatch(changeContainerInferiorColor(colors.white));
    else if (routeName !== Routes.placeProfile && routeName !== Routes.placeLista) {
      dispatch(changeContainerInferiorColor(colors.newBrand));
    }
  };

/** To take something out is one more edit of the cart, and shares its code. */
const REPORT_CODES = { addProdutoCarrinho: 15, editCarrinho: 14, alterProdutoQuantidade: 14, removerCarrinho: 14 };

/** The name under which the failure of a change that was never sent is told. */
const actionOf = (wish: CartChange): CartRequest['action'] => {
  if (wish.kind === 'line') return wish.analytics ? 'editCarrinho' : 'alterProdutoQuantidade';
  return wish.kind === 'empty' ? 'removerCarrinho' : 'addProdutoCarrinho';
};

const reportFailure = (action: keyof typeof REPORT_CODES, carrinhoId: Id | undefined, failure: unknown) =>
  sendError(
    `placeActions.${action}(). ${failureText(failure)} ${JSON.stringify({ carrinhoId })}`,
    REPORT_CODES[action],
  );

const showFailureAlert = () =>
  alerts.alert(
    'Opa, isso não era para ter acontecido',
    'Não conseguimos concluir a operação, nossa equipe de suporte já foi acionada. Vamos resolver isso!',
    [{ text: 'Ok' }],
    { cancelable: true },
  );
