import type { ApiResponse, CardTokenizeData, CdnImage, Id, PaymentMethodCatalogue } from '@/records';
import { serverPath } from '@/services/http/serverPath';
import { client } from './client';

export const utilityRequests = {
  getImgAvatarDefault: () => client().get<CdnImage>('/util/img-default/avatar'),

  getFormasPagamento: () => client().get<PaymentMethodCatalogue>('/util/formas-pagamento-img'),

  getFormasPagamentoDataByPlaceId: (placeId: Id) =>
    client().get<PaymentMethodCatalogue>(serverPath`/util/forma-pagamento/${placeId}`),

  getCashbackShouldAppear: (cityId: Id) =>
    client().get<boolean>(serverPath`util/banner/exibir-cashback?municipioId=${cityId}`),

  getTokenAndUrlToTokenizeCard: () => client().get<ApiResponse<CardTokenizeData>>('/util/tokenize-card-data'),
};
