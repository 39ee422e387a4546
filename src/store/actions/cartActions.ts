import { colors } from '@/config/theme';
import { checkIfIphoneModelIsIphoneXOrGreater } from '@/helpers/iphoneModel';
import { productQuantityIncrementer, type QuantityOperation } from '@/helpers/productQuantity';
import { alerts } from '@/platform/alerts';
import type { ApiResponse, Cart, CartAnalytics, Id, PlaceProduct, Variation } from '@/records';
import { queryClient } from '@/services/cache';
import { latestOnly } from '@/services/latest';
import { Routes } from '@/services/navigation/routes';
import { Requests } from '@/services/requests';
import type { AppThunk, RootState } from '@/store';
import { PLACE_ACTIONS } from '../actionTypes';
import { selectCarrinhoOfPlace, selectSignedInUsuario } from '../selectors';
import { setIsLoginToPurchaseModalVisible } from './auth/purchaseSignIn';
import { currentSession, type Session } from './auth/session';
import { removeTheLittleCartFormOfPayment, restorePaymentChoice } from './cartPaymentActions';
import { confirmQuantity, setCartProductsQuantity, stepQuantity, whileSending } from './cartQuantities';
import { failureText, sendError } from './errorActions';
import { changeContainerInferiorColor } from './navFlags';
import { showGeneralErrorModal } from './notices/overlays';

export * from './cartPaymentActions';

/** With a delivery address's id behind it: the cache key of the person's latest carts for that address. */
export const GET_LATEST_SHOPPING_CARTS = 'GET_LATEST_SHOPPING_CARTS';

/** The place whose cart a screen last asked for or changed. */
let placeIdOnScreen: Id | undefined;

const cartReads = latestOnly();

/** Grows with every change that the server has answered: a cart read meanwhile may lack it. */
let answeredChanges = 0;

const setCartLoading = (loading: boolean) => ({ type: PLACE_ACTIONS.CARRINHO_LOADING, payload: loading });

const setCartOperationLoading = (loading: boolean) => ({
  type: PLACE_ACTIONS.CARRINHO_OPERATION_LOADING,
  payload: loading,
});

/** Takes back the quantities that a change had promised. */
const rebuildCartProductsQuantity = (): AppThunk => (dispatch, getState) => {
  dispatch(setCartProductsQuantity(getState().places.carrinho));
};

const isPlaceOnScreen = ({ places }: RootState, placeId: Id | undefined): boolean =>
  placeId !== undefined && (placeId === placeIdOnScreen || placeId === places.place?._id);

/**
 * A press tells where the person is. What a card sends late, while the cart counts as changing, tells nothing: they may
 * have left for another place since.
 */
const beginChange =
  (placeId: Id | undefined): AppThunk =>
  (dispatch, getState) => {
    if (placeId && !getState().places.carrinhoOperationLoading) placeIdOnScreen = placeId;
    dispatch(setCartOperationLoading(true));
  };

const colourBelowCart =
  ({ quantidadeProdutos }: Partial<Cart>): AppThunk =>
  (dispatch, getState) => {
    if (!checkIfIphoneModelIsIphoneXOrGreater()) return;
    const routeName = getState().nav.screenAtual?.routeName;
    if (!quantidadeProdutos) dispatch(changeContainerInferiorColor(colors.white));
    else if (routeName !== Routes.placeProfile && routeName !== Routes.placeLista) {
      dispatch(changeContainerInferiorColor(colors.newBrand));
    }
  };

type CartArrival = 'CARRINHO_FETCHED' | 'CARRINHO_ADDPRODUTO_OK' | 'CARRINHO_OPERATION_OK';

/** Makes a cart that the server has sent the open one, with its quantities and its kept way to pay. */
export const adoptCart =
  (cart: Partial<Cart> = {}, type: CartArrival = PLACE_ACTIONS.CARRINHO_FETCHED): AppThunk =>
  (dispatch) => {
    dispatch(setCartProductsQuantity(cart));
    dispatch(restorePaymentChoice(cart));
    dispatch({ type, payload: cart });
  };

/** Adopts the cart that a change came back with, unless its place, or its person, has been left. */
const adoptChangedCart =
  (type: CartArrival, cart: Cart, session: Session): AppThunk<boolean> =>
  (dispatch, getState) => {
    answeredChanges += 1;
    const isWanted = session.isCurrent() && isPlaceOnScreen(getState(), cart.place?._id);
    if (isWanted) dispatch(adoptCart(cart, type));
    return isWanted;
  };

/** Undefined when the server has no cart to show or does not answer. */
async function readCart(placeId: Id, usuarioId: Id, shouldFetchAddress?: boolean): Promise<Partial<Cart> | undefined> {
  try {
    let changesBefore: number;
    let reply: (Partial<Cart> & Pick<ApiResponse, 'errors'>) | undefined;
    do {
      changesBefore = answeredChanges;
      reply = await Requests.getCarrinho(placeId, usuarioId, shouldFetchAddress);
    } while (changesBefore !== answeredChanges);
    return reply?.errors ? undefined : (reply ?? {});
  } catch {
    return undefined;
  }
}

const fetchCarrinho =
  (placeId: Id | undefined, shouldFetchAddress?: boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const usuarioId = selectSignedInUsuario(getState())?._id;
    if (!placeId || !usuarioId || !isPlaceOnScreen(getState(), placeId)) return;
    const read = cartReads.begin();
    dispatch(setCartLoading(true));
    const cart = await readCart(placeId, usuarioId, shouldFetchAddress);
    if (!read.isCurrent() || selectSignedInUsuario(getState())?._id !== usuarioId) return;
    if (isPlaceOnScreen(getState(), placeId)) {
      if (cart) {
        dispatch(colourBelowCart(cart));
        dispatch(adoptCart(cart));
      } else if (!selectCarrinhoOfPlace(placeId)(getState())) {
        dispatch(adoptCart());
      }
    }
    dispatch(setCartLoading(false));
  };

/** Reads the person's cart at a place; a guest has none. */
export const getCarrinho =
  (placeId?: Id, shouldFetchAddress?: boolean): AppThunk<Promise<void>> =>
  (dispatch) => {
    if (placeId) placeIdOnScreen = placeId;
    return dispatch(fetchCarrinho(placeId, shouldFetchAddress));
  };

/** The lists of latest carts: read again at once where one is on show, else when one is next. */
export const invalidateLatestShoppingCartsQuery = (): AppThunk => (_dispatch, getState) => {
  const addressId = getState().location.destinoEntrega?._id;
  if (!addressId) return;
  queryClient.invalidateQueries({
    queryKey: [GET_LATEST_SHOPPING_CARTS, addressId],
    exact: true,
    refetchType: 'active',
  });
};

const showFailureAlert = () =>
  alerts.alert(
    'Opa, isso não era para ter acontecido',
    'Não conseguimos concluir a operação, nossa equipe de suporte já foi acionada. Vamos resolver isso!',
    [{ text: 'Ok' }],
    { cancelable: true },
  );

const failChange =
  (name: string, carrinhoId: Id | undefined, failure: unknown, code: number): AppThunk =>
  (dispatch) => {
    dispatch(rebuildCartProductsQuantity());
    dispatch(setCartOperationLoading(false));
    dispatch(sendError(`placeActions.${name}(). ${failureText(failure)} ${JSON.stringify({ carrinhoId })}`, code));
    showFailureAlert();
  };

const refuseChange =
  (errors: string[]): AppThunk =>
  (dispatch) => {
    dispatch(rebuildCartProductsQuantity());
    dispatch(showGeneralErrorModal(errors.join('\n')));
  };

const askToSignIn = (product: PlaceProduct) =>
  setIsLoginToPurchaseModalVisible({ isVisible: true, analytics: { productId: product._id } });

const placeIdOf = (product: PlaceProduct, { places }: RootState): Id | undefined =>
  product.placeId ?? product.place?._id ?? places.place?._id;

export const addProdutoCarrinho =
  (
    carrinhoId: Id | undefined,
    product: PlaceProduct,
    variacoes: Variation[],
    quantidade: number,
    observacao: string,
    analytics: CartAnalytics,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!selectSignedInUsuario(getState())) {
      dispatch(askToSignIn(product));
      return;
    }
    const session = currentSession();
    const { carrinho } = getState().places;
    const placeId = placeIdOf(product, getState());
    const isOfAnotherPlace = carrinho?._id === carrinhoId && carrinho?.place?._id !== placeId;
    dispatch(beginChange(placeId));
    try {
      const payload = {
        carrinhoId: isOfAnotherPlace ? '' : carrinhoId,
        produtoId: product._id,
        variacoes,
        quantidade,
        observacao,
        analytics,
        shouldFetchAddress: true as const,
      };
      const reply = await whileSending(product._id, Requests.addProdutoCarrinho(payload));
      if (reply?.r && reply.data) {
        const isShown = dispatch(adoptChangedCart(PLACE_ACTIONS.CARRINHO_ADDPRODUTO_OK, reply.data, session));
        dispatch(invalidateLatestShoppingCartsQuery());
        if (isShown) dispatch(confirmQuantity(product._id, quantidade));
      } else if (reply?.errors) {
        dispatch(refuseChange(reply.errors));
        dispatch(fetchCarrinho(placeId, true));
      } else {
        dispatch(rebuildCartProductsQuantity());
      }
      dispatch(setCartOperationLoading(false));
    } catch (failure) {
      dispatch(failChange('addProdutoCarrinho', carrinhoId, failure, 15));
    }
  };

export const editCarrinho =
  (
    carrinhoId: Id,
    produtoCarrinhoId: Id,
    variacoes: Variation[],
    quantidade: number,
    observacao: string,
    placeId: Id,
    analytics: CartAnalytics,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const session = currentSession();
    const line = getState().places.carrinho?.produtos?.find(({ _id }) => _id === produtoCarrinhoId);
    dispatch(beginChange(placeId));
    try {
      const payload = { carrinhoId, produtoCarrinhoId, variacoes, quantidade, observacao, analytics };
      const reply = await whileSending(line?.produtoId, Requests.editCarrinho(payload));
      if (reply?.r && reply.data) {
        dispatch(adoptChangedCart(PLACE_ACTIONS.CARRINHO_ADDPRODUTO_OK, reply.data, session));
        dispatch(invalidateLatestShoppingCartsQuery());
      } else if (reply?.errors) {
        dispatch(refuseChange(reply.errors));
      } else {
        throw new Error('The reply holds neither a cart nor errors');
      }
      dispatch(setCartOperationLoading(false));
    } catch (failure) {
      dispatch(failChange('editCarrinho', carrinhoId, failure, 14));
    }
    dispatch(fetchCarrinho(placeId, true));
  };

/** 0 removes the line. */
export const alterProdutoQuantidade =
  (carrinhoId: Id, produtoCarrinhoId: Id, quantidade: number, placeId?: Id): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const session = currentSession();
    dispatch(beginChange(placeId));
    try {
      const { r, data } = await Requests.alterProdutoQuantidadeCarrinho({ carrinhoId, produtoCarrinhoId, quantidade });
      if (r && data) {
        const isEmpty = data.quantidadeProdutos === 0;
        if (isEmpty) dispatch(removeTheLittleCartFormOfPayment(carrinhoId));
        const isShown = dispatch(adoptChangedCart(PLACE_ACTIONS.CARRINHO_OPERATION_OK, data, session));
        if (isEmpty && isShown) dispatch(changeContainerInferiorColor(colors.sutil));
        dispatch(invalidateLatestShoppingCartsQuery());
      }
      dispatch(fetchCarrinho(placeId, true));
    } catch {
      // The cart stays as it was.
    }
    dispatch(setCartOperationLoading(false));
  };

export const removerCarrinho =
  (carrinhoId: Id, placeId: Id): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(beginChange(placeId));
    dispatch(setCartLoading(true));
    try {
      await Requests.removerCarrinho(carrinhoId);
      answeredChanges += 1;
      dispatch(removeTheLittleCartFormOfPayment(carrinhoId));
      if (getState().places.carrinho?._id === carrinhoId) dispatch(adoptCart());
      dispatch(invalidateLatestShoppingCartsQuery());
      dispatch(setCartLoading(false));
      dispatch(fetchCarrinho(placeId, true));
    } catch {
      dispatch(setCartLoading(false));
    }
    dispatch(setCartOperationLoading(false));
  };

const holdsLessThan = ({ controlaEstoque, qtdEstoque }: PlaceProduct, quantity: number): boolean =>
  controlaEstoque === true && typeof qtdEstoque === 'number' && qtdEstoque >= 0 && quantity > qtdEstoque;

type QuantityStep = {
  product: PlaceProduct;
  operation: QuantityOperation;
  multipleToApply?: number;
  cb: (quantity: number) => void;
};

/**
 * One step of a product card, shown before the server knows of it. The caller sends the quantity when the person has
 * stopped stepping, and only that request lowers `carrinhoOperationLoading`.
 */
export const updateCartProductQuantity =
  ({ product, operation, multipleToApply, cb }: QuantityStep): AppThunk =>
  (dispatch, getState) => {
    if (!selectSignedInUsuario(getState())) {
      dispatch(askToSignIn(product));
      return;
    }
    dispatch(beginChange(placeIdOf(product, getState())));
    const currentQuantity = getState().places.cartProductsQuantity[product._id] ?? 0;
    const next = productQuantityIncrementer({ currentQuantity, product, operation, multipleToApply });
    // Two quick presses on the minus of a last one must not order less than nothing.
    const quantity = Math.max(next, 0);
    if (operation === 'increment' && holdsLessThan(product, quantity)) {
      dispatch(showGeneralErrorModal('Você atingiu o limite de estoque desse produto'));
      dispatch(setCartOperationLoading(false));
      return;
    }
    dispatch(stepQuantity(product._id, quantity));
    cb(quantity);
  };
