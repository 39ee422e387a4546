import type { Id, OrderListEntry, OrdersPage, Pedido } from '@/records';
import { listOf } from '@/services/dataOf';
import appEventBus, { TD_EVENTS } from '@/services/events';
import { latestOnly } from '@/services/latest';
import { rootNestedNavigateToOrder } from '@/services/navigation';
import { ORDERS_STACK_ROUTES } from '@/services/navigation/routes';
import { Requests } from '@/services/requests';
import type { AppThunk } from '@/store';
import { SYSTEM_ACTIONS } from '../actionTypes';
import { selectSignedInUsuario } from '../selectors';
import type { SystemState } from '../slices/system';
import { setAppOpenedWithOrderNotification } from './navFlags';
import { setOrderWithSuggestions } from './notices/overlays';

const ORDERS_PAGE_SIZE = 10;

export const setPedidosScreenHasMounted = (mounted: boolean) => ({
  type: SYSTEM_ACTIONS.PEDIDOS_SCREEN_HAS_MOUNTED,
  payload: mounted,
});

export const setActualPedido = (pedido: Partial<Pedido>) => ({
  type: SYSTEM_ACTIONS.SET_ACTUAL_PEDIDO,
  payload: pedido,
});

const setPedidosLoading = (loading: boolean) => ({ type: SYSTEM_ACTIONS.PEDIDOS_LOADING, payload: loading });

const setPedidosRest = (rest: SystemState['pedidosRest']) => ({ type: SYSTEM_ACTIONS.PEDIDOS_REST, payload: rest });

const setPedidos = (pedidos: OrderListEntry[]) => ({ type: SYSTEM_ACTIONS.PEDIDOS_FETCHED, payload: pedidos });

/** Lays a page at its place in the list; an order that it repeats stands there alone. */
function layPage(pedidos: OrderListEntry[], page: OrderListEntry[], offset: number): OrderListEntry[] {
  const ids = new Set(page.map(({ _id }) => _id));
  const isElsewhere = ({ _id }: OrderListEntry) => !ids.has(_id);
  return [...pedidos.slice(0, offset).filter(isElsewhere), ...page, ...pedidos.slice(offset).filter(isElsewhere)];
}

const loads = latestOnly();

/** A refresh begins another list: pages that were asked for before it are dropped. */
const lists = latestOnly();
let list = lists.begin();

/**
 * How many orders the server counted when the list was begun, and how many of them were removed on another phone since.
 */
let counted = 0;
let removed = 0;

/** Whether the person has come near the end of the list, and the next page has not arrived yet. */
let isMoreAwaited = false;

const readPage = async (limit: number, skipped: number, usuarioId: Id): Promise<OrdersPage | undefined> =>
  (await Requests.getAllPedidosByUsuarioContext(limit, skipped, usuarioId)).data;

/** Skips the orders that the list holds, less those that were removed elsewhere: the server no longer counts them. */
async function readNextPage(limit: number, offset: number, usuarioId: Id): Promise<OrdersPage | undefined> {
  const page = await readPage(limit, Math.max(0, offset - removed), usuarioId);
  const missing = counted - (page?.totalCount ?? counted);
  if (offset === 0 || missing <= removed) return page;
  removed = missing;
  return readNextPage(limit, offset, usuarioId);
}

/**
 * Resolves to whether the orders now stand in the list. Several pages are asked for at once: one after the other they would
 * leave a removed order on show for long.
 */
export const getPedidos =
  (
    limit: number,
    offset: number,
    usuarioId: Id,
    setTotal = false,
    replace = false,
    pageCount = 1,
  ): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    if (replace) list = lists.begin();
    const listAskedFor = list;
    const load = loads.begin();
    dispatch(setPedidosLoading(true));
    let hasArrived = false;
    try {
      const read = replace ? readPage : readNextPage;
      const offsets = Array.from({ length: pageCount }, (_, at) => offset + at * limit);
      const pages = await Promise.all(offsets.map((from) => read(limit, from, usuarioId)));
      if (listAskedFor.isCurrent()) {
        const lay = (listed: OrderListEntry[], page: OrdersPage | undefined, at: number) =>
          layPage(listed, listOf(page?.data), offsets[at]!);
        dispatch(setPedidos(pages.reduce(lay, replace ? [] : getState().system.pedidos)));
        const [first] = pages;
        if (offset === 0) {
          counted = first?.totalCount ?? 0;
          removed = 0;
        }
        if (setTotal && first) {
          dispatch({ type: SYSTEM_ACTIONS.PEDIDOS_TOTAL_COUNT, payload: Math.floor(first.totalCount / limit) });
        }
        // An empty page is the end, whatever the total says: the screen would wait for more for ever.
        const isLast =
          listOf(pages.at(-1)?.data).length === 0 || offsets.at(-1)! >= getState().system.pedidosTotalCount * limit;
        dispatch(setPedidosRest(isLast ? 'none' : 'more'));
        hasArrived = true;
      }
    } catch {
      // The list stays, and so does what is known of its end when a refresh has failed.
      const isEndUnknown = !replace || getState().system.pedidos.length === 0;
      if (load.isCurrent() && isEndUnknown) dispatch(setPedidosRest('failed'));
    }
    if (load.isCurrent()) {
      dispatch(setPedidosLoading(false));
    }
    return hasArrived;
  };

/** The first pages, in place of the whole list. */
export const beginPedidos =
  (pageCount = 1): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const usuario = selectSignedInUsuario(getState());
    if (!usuario) return false;
    const hasArrived = await dispatch(getPedidos(ORDERS_PAGE_SIZE, 0, usuario._id, true, true, pageCount));
    // The person may be at the end of the list already, where no further scroll would ask for the next page.
    if (isMoreAwaited && getState().system.pedidosRest === 'more') dispatch(getMorePedidos());
    return hasArrived;
  };

/** Reads the list again as far as it goes: whoever has scrolled down stays there. */
export const reloadPedidos = (): AppThunk<Promise<boolean>> => (dispatch, getState) =>
  dispatch(beginPedidos(Math.ceil(getState().system.pedidos.length / ORDERS_PAGE_SIZE) || 1));

/** The page below the orders that the list holds now, however they came there. */
export const getMorePedidos = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const { pedidos, pedidosLoading, pedidosRest } = getState().system;
  const usuario = selectSignedInUsuario(getState());
  if (!usuario || pedidosRest === 'none') return false;
  isMoreAwaited = true;
  if (pedidosLoading) return false;
  const hasArrived = await dispatch(getPedidos(ORDERS_PAGE_SIZE, pedidos.length, usuario._id));
  if (hasArrived) isMoreAwaited = false;
  // Orders that were removed elsewhere still count in the total of the first page.
  if (hasArrived && getState().system.pedidos.length === pedidos.length) dispatch(setPedidosRest('none'));
  return hasArrived;
};

/** Only the list's own records count the messages that were not read: the row keeps that number. */
export const updatePedidoInState =
  (pedido: OrderListEntry): AppThunk =>
  (dispatch, getState) => {
    const pedidos = getState().system.pedidos.map((listed) =>
      listed._id === pedido._id ? { ...pedido, quantityOfUnreadMessages: listed.quantityOfUnreadMessages } : listed,
    );
    dispatch(setPedidos(pedidos));
  };

/** Takes over what the order's screen has learnt of its chat: on the way back the list is not loaded again. */
export const updateUnreadInState =
  (codigo: string, quantityOfUnreadMessages: number): AppThunk =>
  (dispatch, getState) => {
    const pedidos = getState().system.pedidos.map((listed) =>
      listed.codigo === codigo ? { ...listed, quantityOfUnreadMessages } : listed,
    );
    dispatch(setPedidos(pedidos));
  };

const counts = latestOnly();

export const fetchCountPedidosCorrentes = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (!selectSignedInUsuario(getState())) return;
  const count = counts.begin();
  try {
    const total = await Requests.getUsuarioPedidosCorrentesCount();
    if (typeof total === 'number' && count.isCurrent()) {
      dispatch({ type: SYSTEM_ACTIONS.PEDIDOS_CORRENTES_COUNT, payload: total });
    }
  } catch {
    // The badge stays.
  }
};

type PedidoNotification = {
  pushType?: string;
  orderCode: string;
  userId: Id;
  shouldNavigateToOrderScreen?: boolean;
};

const reactToPedidoNotification =
  ({ pushType, orderCode, userId, shouldNavigateToOrderScreen }: PedidoNotification): AppThunk =>
  (dispatch, getState) => {
    const { screenAtual } = getState().nav;
    // With no screen on show the app has just started, and does not know yet who is signed in.
    if (screenAtual && selectSignedInUsuario(getState())?._id !== userId) return;

    const pedido = { codigo: orderCode, usuarioId: userId };
    appEventBus.emit(TD_EVENTS.PEDIDO_STATUS_CHANGED, pedido);

    const orderOnScreen = screenAtual?.params?.pedido as Partial<Pedido> | undefined;
    if (screenAtual?.routeName === ORDERS_STACK_ROUTES.ORDER_DETAILS && orderOnScreen?.codigo === orderCode) return;

    if (!shouldNavigateToOrderScreen) {
      if (pushType === 'SEPARATOR_SEND_PRODUCT_SUGGESTION_TO_USER') {
        dispatch(setOrderWithSuggestions({ orderCode, isModalVisible: true }));
      }
    } else if (screenAtual) {
      rootNestedNavigateToOrder({ pedido });
    } else {
      dispatch(setAppOpenedWithOrderNotification({ orderCode, wasAppOpenedWithOrderNotification: true }));
    }
  };

/** Acts on an order push that arrived or was opened, or on a link to an order. The push service hears of no failure. */
export const handlePedidoNotification =
  (notification: PedidoNotification): AppThunk =>
  (dispatch) => {
    try {
      dispatch(reactToPedidoNotification(notification));
    } catch {
      // The order is read afresh when its screen is opened next.
    }
  };
