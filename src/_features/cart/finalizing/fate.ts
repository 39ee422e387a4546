import type { FinalizeCartPayload, FinalizeResult, Id, OrderListEntry, Pedido } from '@/records';
import { listOf } from '@/services/dataOf';
import { Requests } from '@/services/requests';
import type { AppThunk } from '@/store';
import { getCarrinho } from '@/store/actions/cartActions';
import { selectPlaceCart, selectSignedInUsuario } from '@/store/selectors';
import type { CartOrder } from '../order';

/** An order on its way to the server. */
export type Attempt = {
  order: CartOrder;
  payload: FinalizeCartPayload;
  /** The person's newest order before this one: null when there was none, missing when that could not be read. */
  lastOrderId?: Id | null;
};

type Fate = { is: 'placed'; result: FinalizeResult } | { is: 'notPlaced' } | { is: 'unknown' };

const FIRST_PAGE = 10;

async function newestOrders(usuarioId: Id, limit = FIRST_PAGE): Promise<OrderListEntry[]> {
  const { data } = await Requests.getAllPedidosByUsuarioContext(limit, 0, usuarioId);
  return listOf(data?.data);
}

export async function readLastOrderId(usuarioId: Id): Promise<Id | null | undefined> {
  try {
    const [last] = await newestOrders(usuarioId, 1);
    return last?._id ?? null;
  } catch {
    return undefined;
  }
}

/** Makes the answer that was lost from what the server knows of the order. */
async function resultOf({ _id, codigo }: OrderListEntry): Promise<FinalizeResult> {
  const order: Partial<Pedido> = await Requests.getPedidoByUsuarioContextAndCodigo(codigo)
    .then((reply) => ('errors' in reply ? {} : reply))
    .catch(() => ({}));
  return {
    pedidoId: _id,
    pedidoCodigo: codigo,
    codigo,
    wasTotallyPaidWithCashback: order.precoTotalCashbackDescontado === 0,
    linkPagamento: order.linkPagamento,
  };
}

/**
 * Whether an order was placed, when its reply doesn't say so: an order takes its cart with it. A cart may also have been
 * emptied on another phone, so there has to be a new order at its place.
 */
export const findOut =
  ({ order, lastOrderId }: Attempt): AppThunk<Promise<Fate>> =>
  async (dispatch, getState) => {
    const placeId = order.place._id;
    const usuario = selectSignedInUsuario(getState());
    const { status } = await dispatch(getCarrinho(placeId, true));
    if (status !== 'done' || !usuario) return { is: 'unknown' };
    if (selectPlaceCart(placeId)(getState()).cart?._id === order.cart._id) return { is: 'notPlaced' };
    try {
      const orders = await newestOrders(usuario._id);
      const known = orders.findIndex(({ _id }) => _id === lastOrderId);
      const placed = orders.slice(0, known < 0 ? undefined : known).find((one) => one.placeId === placeId);
      return placed ? { is: 'placed', result: await resultOf(placed) } : { is: 'notPlaced' };
    } catch {
      return { is: 'unknown' };
    }
  };
