import { colors } from '@/config/theme';
import { checkIfIphoneModelIsIphoneXOrGreater } from '@/helpers/iphoneModel';
import type { FinalizeResult } from '@/records';
import { AnalyticsAdapter } from '@/services/analytics';
import { latestOnly } from '@/services/latest';
import { isRouteOpen, openCart, openOrderAboveList, openOrdersList, returnTo } from '@/services/navigation';
import { ROUTES, Routes } from '@/services/navigation/routes';
import { Requests } from '@/services/requests';
import type { AppThunk } from '@/store';
import { LAYOUT_ACTIONS, NAV_ACTIONS } from '../actionTypes';
import type { ScreenAtual } from '../slices/nav';
import { changeContainerInferiorColor, setShowPixModal } from './navFlags';

export * from './navFlags';

/** Members of parameters that a screen needs, but nobody else may read. */
const SECRETS = new Set(['cvv', 'cvc', 'token', 'lastAccessToken', 'nonce']);

/** Records lie a few levels deep; what lies deeper, such as a component, is passed on as it is. */
const RECORD_DEPTH = 4;

function withoutSecrets<Value>(value: Value, depth = RECORD_DEPTH): Value {
  const isRecord = value !== null && typeof value === 'object' && Object.getPrototypeOf(value) === Object.prototype;
  if (!isRecord || depth === 0) return value;
  const members = Object.entries(value).filter(([name]) => !SECRETS.has(name));
  return Object.fromEntries(members.map(([name, member]) => [name, withoutSecrets(member, depth - 1)])) as Value;
}

/** Every change of screen passes here. */
export const screenChange =
  ({ routeName, params }: ScreenAtual): AppThunk =>
  (dispatch) => {
    const { analytics, colour } = ROUTES[routeName];
    if (analytics) AnalyticsAdapter.trackScreen(analytics);
    dispatch({
      type: NAV_ACTIONS.NAVIGATION_SCREEN_CHANGE,
      payload: params ? { routeName, params: withoutSecrets(params) } : { routeName },
    });
    if (colour && checkIfIphoneModelIsIphoneXOrGreater()) dispatch(changeContainerInferiorColor(colors[colour]));
  };

const OPEN_ORDERS_AFTER = 1000;

/** After an order was placed: the orders list, and the order right above it. */
export const redirectToPedido =
  (pedido: FinalizeResult, showPix = false): AppThunk =>
  (dispatch) => {
    if (showPix) dispatch(setShowPixModal(pedido.codigo));
    setTimeout(openOrdersList, OPEN_ORDERS_AFTER);
    setTimeout(() => openOrderAboveList({ pedido, pedidoScreenMustReRender: true }), OPEN_ORDERS_AFTER + 1);
  };

/** From the notice of what changed in a cart to that cart. */
export const goToCarrinho = (): AppThunk => (_dispatch, getState) => {
  const { notification, places } = getState();
  const place = notification.cartDiff?.cart?.place;
  if (place) openCart(place);
  else if (isRouteOpen(Routes.carrinhoLista)) returnTo(Routes.carrinhoLista);
  else if (places.place) openCart(places.place);
};

const filters = latestOnly();

export const verifyPgtoOnlineVisible = (): AppThunk<Promise<void>> => async (dispatch) => {
  const latest = filters.begin();
  try {
    const filter = await Requests.getUsuariosPgtoOnline();
    if (filter?.FILTRAR_PAGAMENTO_ONLINE && latest.isCurrent()) {
      dispatch({ type: LAYOUT_ACTIONS.PGTO_ONLINE_VISIBLE, payload: filter.isIncluded });
    }
  } catch {
    // Online payment stays as it was.
  }
};
