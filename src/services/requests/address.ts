import { stringifyQueryString } from '@/helpers';
import type { ApiResponse, DeliveryAddress, Id } from '@/records';
import { serverPath } from '@/services/http/serverPath';
import { client } from './client';

export const addressRequests = {
  getAllEnderecoEntregaByUsuarioId: (userId: Id) =>
    client().get<DeliveryAddress[] | undefined>(serverPath`/usuarios/enderecosEntrega/${userId}`),

  /** The saved addresses that a place delivers to. */
  getAvailableDeliveryAddresses: (placeId: Id, municipioId?: Id) =>
    client().get<ApiResponse<DeliveryAddress[]>>(
      `/api/places/app/enderecos-entrega?${stringifyQueryString({ placeId, municipioId })}`,
    ),
};
