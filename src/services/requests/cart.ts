import { stringifyQueryString } from '@/helpers';
import type {
  AddProductPayload,
  AlterQuantityPayload,
  ApiResponse,
  Cart,
  EditProductPayload,
  FinalizeCartPayload,
  FinalizeResult,
  Id,
  RepeatOrderResult,
} from '@/records';
import { serverPath } from '@/services/http/serverPath';
import { client, type Refusal } from './client';

export const cartRequests = {
  getCarrinho: (placeId: Id, userId: Id, shouldFetchAddress?: boolean) =>
    client().get<Cart | Refusal>(
      `${serverPath`/carrinhos/place/${placeId}/usuario/${userId}`}?${stringifyQueryString({ shouldFetchAddress })}`,
    ),

  addProdutoCarrinho: (payload: AddProductPayload) =>
    client().post<ApiResponse<Cart>>('/carrinhos/addProduto', payload),

  editCarrinho: (payload: EditProductPayload) => client().post<ApiResponse<Cart>>('/carrinhos/editar-pedido', payload),

  alterProdutoQuantidadeCarrinho: ({ carrinhoId, produtoCarrinhoId, quantidade }: AlterQuantityPayload) =>
    client().post<ApiResponse<Cart>>('/carrinhos/alterQuantidade', { carrinhoId, produtoCarrinhoId, quantidade }),

  removerCarrinho: (cartId: Id) => client().delete<ApiResponse<never> | undefined>(serverPath`/carrinhos/${cartId}`),

  /** Chooses the cart's delivery address. */
  putCarrinho: ({ cartId, addressId }: { cartId: Id; addressId: Id }) =>
    client().put<unknown>(serverPath`/carrinhos/${cartId}`, { addressId }),

  /** Fills the cart of an order's place with that order's products. */
  getOrderDataByLittleCarCode: (pedidoId: Id) =>
    client().post<ApiResponse<RepeatOrderResult>>('/carrinhos/repetir-pedido', { pedidoId }),

  /** Waits however long the payment takes: giving up would leave an order that nobody knows of. */
  finalizarCarrinhoV2: (payload: FinalizeCartPayload) =>
    client().post<ApiResponse<FinalizeResult>>('/carrinhos/finalizar-v2', payload, {
      timeout: 0,
      isLossTold: true,
      isBusyTold: true,
    }),
};
