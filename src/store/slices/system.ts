import type { CdnImage, OrderListEntry, PaymentMethodCatalogue, Pedido } from '@/records';
import { RESET_STATE, SYSTEM_ACTIONS } from '../actionTypes';
import { sliceReducer } from './sliceReducer';

export type SystemState = {
  /** In lower case; "none" and "unknown" count as offline. */
  connectionType: string | null;
  /** Stands in for places, categories and products without a picture. */
  avatarDefault: CdnImage | null;
  formasPagamento: PaymentMethodCatalogue;
  pedidos: OrderListEntry[];
  pedidosLoading: boolean;
  /** Not a count: the index of the last page, from 0. */
  pedidosTotalCount: number;
  /** What is known of the orders below those in the list: that there may be more, that there are none, or that a page failed. */
  pedidosRest: 'more' | 'none' | 'failed';
  pedidosScreenHasMounted: boolean;
  backgroundAt: Date | null;
  usuarioPedidosCorrentesCount: number;
  /** The codes of errors reported in this run, for all people who were signed in. */
  debugErrorCodeIdentifier: number[];
  actualPedido: Partial<Pedido>;
};

const initialState = (): SystemState => ({
  connectionType: null,
  avatarDefault: null,
  formasPagamento: {},
  pedidos: [],
  pedidosLoading: false,
  pedidosTotalCount: 0,
  pedidosRest: 'more',
  pedidosScreenHasMounted: false,
  backgroundAt: null,
  usuarioPedidosCorrentesCount: 0,
  debugErrorCodeIdentifier: [],
  actualPedido: {},
});

export const systemReducer = sliceReducer(initialState, {
  [SYSTEM_ACTIONS.CONNECTION_TYPE_CHANGE]: 'connectionType',
  [SYSTEM_ACTIONS.SET_AVATAR_DEFAULT]: 'avatarDefault',
  [SYSTEM_ACTIONS.LOAD_FORMAS_PAGAMENTO]: 'formasPagamento',
  [SYSTEM_ACTIONS.PEDIDOS_FETCHED]: 'pedidos',
  [SYSTEM_ACTIONS.PEDIDOS_LOADING]: 'pedidosLoading',
  [SYSTEM_ACTIONS.PEDIDOS_TOTAL_COUNT]: 'pedidosTotalCount',
  [SYSTEM_ACTIONS.PEDIDOS_REST]: 'pedidosRest',
  [SYSTEM_ACTIONS.PEDIDOS_SCREEN_HAS_MOUNTED]: 'pedidosScreenHasMounted',
  [SYSTEM_ACTIONS.SET_ACTUAL_PEDIDO]: 'actualPedido',
  [SYSTEM_ACTIONS.PEDIDOS_CORRENTES_COUNT]: 'usuarioPedidosCorrentesCount',
  [SYSTEM_ACTIONS.ENTRANDO_BACKGROUND]: 'backgroundAt',
  [SYSTEM_ACTIONS.ENTRANDO_FOREGROUND]: () => ({ backgroundAt: null }),
  [SYSTEM_ACTIONS.SET_DEBUG_ERROR_CODE]: 'debugErrorCodeIdentifier',
  [RESET_STATE]: () => ({ pedidos: [], pedidosRest: 'more', pedidosLoading: false, formasPagamento: {} }),
});
