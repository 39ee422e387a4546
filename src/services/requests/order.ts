import { stringifyQueryString } from '@/helpers';
import type {
  ApiResponse,
  ConfirmSuggestionsPayload,
  DateTime,
  HelpTicket,
  Id,
  OrderHints,
  OrdersPage,
  Pedido,
} from '@/records';
import { serverPath } from '@/services/http/serverPath';
import { client, type Refusal } from './client';

export const orderRequests = {
  getAllPedidosByUsuarioContext: (limit: number, offset: number, userId: Id) =>
    client().get<ApiResponse<OrdersPage>>(
      `${serverPath`/pedidos/usuario/${userId}/minimal/pagined`}?${stringifyQueryString({ limit, offset })}`,
    ),

  getPedidoByUsuarioContextAndCodigo: (codigo: string, bairro?: string) =>
    client().get<Pedido | Refusal>(
      `${serverPath`/pedidos/usuario/codigo/${codigo}`}?${stringifyQueryString({ bairro })}`,
    ),

  cancelarPedido: (pedidoId: Id) =>
    client().post<ApiResponse>('/pedidos/usuario/cancelar', { pedidoId }, { isLossTold: true }),

  /** `pedidoUpdatedAt` as last received: the server refuses to act on an order that has changed since. */
  pedidoRecebido: (pedidoId: Id, pedidoUpdatedAt: DateTime) =>
    client().post<ApiResponse>('/pedidos/usuario/entregar', { pedidoId, pedidoUpdatedAt }, { isLossTold: true }),

  pedidoNaoEntregue: (pedidoId: Id, pedidoUpdatedAt: DateTime) =>
    client().post<ApiResponse>('/pedidos/usuario/nao-entregue', { pedidoId, pedidoUpdatedAt }, { isLossTold: true }),

  /** By the order's `_id`, or its `codigo` without one. */
  removerPedido: (orderId: Id) =>
    client().post<ApiResponse>(serverPath`/pedidos/usuario/${orderId}/usuario-remover-pedido`),

  sendAjudaPedidoTicket: (orderId: Id, ticket: HelpTicket) =>
    client().post<ApiResponse>(serverPath`/pedidos/${orderId}/help`, ticket),

  /** A success carries no `message`. */
  putConfirmOrderSuggestions: (orderId: Id, payload: ConfirmSuggestionsPayload) =>
    client().put<ApiResponse<{ data: Pedido }>>(serverPath`/orders/${orderId}/products/suggestions/confirm`, payload, {
      isLossTold: true,
      isBusyTold: true,
    }),

  putOrderHints: (orderId: Id, hints: OrderHints) =>
    client().put<unknown>(serverPath`/pedidos/${orderId}/hints`, hints),
};
