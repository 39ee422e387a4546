import { stringifyQueryString } from '@/helpers';
import type {
  ApiResponse,
  AppCategory,
  Id,
  PaymentMethod,
  PlaceListPage,
  PlaceOnlinePaymentInfo,
  PlaceOpeningDay,
  PlaceRecord,
  PlaceViewInfo,
} from '@/records';
import { booleanOf } from '@/services/dataOf';
import { serverPath } from '@/services/http/serverPath';
import { client } from './client';
import { type CoordinateText, coordinates } from './coordinate';

type CampaignPlacesQuery = {
  promotionalCampaignId: Id;
  limit: number;
  offset: number;
  bairro?: string;
  municipioId?: Id;
  latitude?: CoordinateText;
  longitude?: CoordinateText;
};

export const placeRequests = {
  /** The home list, or the places of one category. */
  getPlaceByMunicipioIdV2: (
    municipioId: Id | undefined,
    bairro: string | undefined,
    tagCategoria: string | undefined,
    limit: number,
    offset: number,
    latitude: CoordinateText,
    longitude: CoordinateText,
  ) => {
    const query = stringifyQueryString({
      municipioId,
      bairro,
      tagCategoria,
      limit,
      offset,
      ...coordinates(latitude, longitude),
    });
    return client().get<PlaceListPage>(`/api/places/app/pagined-tag-categoria?${query}`);
  },

  getPlaceByMunicipioIdAndBairroAndTag: (
    municipioId: Id | undefined,
    bairro: string | undefined,
    tagBusca: string,
    limit: number,
    offset: number,
    latitude: CoordinateText,
    longitude: CoordinateText,
  ) => {
    const query = stringifyQueryString({
      municipioId,
      bairro,
      limit,
      offset,
      tagBusca,
      ...coordinates(latitude, longitude),
    });
    return client().get<PlaceListPage>(`/api/places/app/pagined-tag-busca-v2?${query}`);
  },

  /** The places of a coupon's campaign. This list alone takes the coordinates as texts, zeros included. */
  getPlacesByCoupon: ({ promotionalCampaignId, ...query }: CampaignPlacesQuery) =>
    client().get<PlaceListPage>(
      `${serverPath`/promotional-campaign/places/${promotionalCampaignId}`}?${stringifyQueryString(query)}`,
    ),

  getAllPlaceFavoritoByUsuario: (
    bairro: string | undefined,
    latitude: CoordinateText,
    longitude: CoordinateText,
    municipioId: Id | undefined,
  ) => {
    const query = stringifyQueryString({
      bairro,
      ...coordinates(latitude, longitude),
      municipioId,
    });
    return client().get<ApiResponse<PlaceRecord[]>>(`/api/places/app/favoritos?${query}`);
  },

  getPlaceCategoriaByMunicipioId: (cityId: Id, bairro?: string) =>
    client().get<AppCategory[] | undefined>(
      `${serverPath`/places/municipio/${cityId}/categorias/app-v3`}?${stringifyQueryString({ bairro })}`,
    ),

  getFirstOrderPlace: ({ enderecoEntregaId }: { enderecoEntregaId: Id | undefined }, userId: Id) =>
    client().post<ApiResponse<PlaceRecord[]>>(serverPath`/places/${userId}/valida-place-primeiro-pedido`, {
      enderecoEntregaId,
    }),

  getPlace: (placeId: Id, municipioId?: Id, bairro?: string, latitude?: CoordinateText, longitude?: CoordinateText) => {
    const query = stringifyQueryString({
      bairro,
      municipioId,
      ...coordinates(latitude, longitude),
    });
    return client().get<ApiResponse<PlaceRecord>>(`${serverPath`/places/place-for-app/${placeId}`}?${query}`);
  },

  registraPlaceProfileView: (placeId: Id, info: PlaceViewInfo) =>
    client().post<unknown>(serverPath`analytics/registra-place-show/${placeId}`, { info }),

  getPlaceIsAberto: (placeId: Id) => client().get<unknown>(serverPath`/places/${placeId}/aberto`).then(booleanOf),

  getPlaceInfoPagamentoOnline: (placeId: Id) =>
    client().get<PlaceOnlinePaymentInfo>(serverPath`/places/${placeId}/pagamento-online`),

  getFormasPagamentoByPlaceId: (placeId: Id) =>
    client().get<PaymentMethod[]>(serverPath`/places/${placeId}/formasPagamento`),

  getPlaceSchedule: (placeId: Id) =>
    client().get<ApiResponse<PlaceOpeningDay[]>>(serverPath`places/${placeId}/opening-hours`),

  /** A place that somebody misses in the app. */
  placeUsuarioSugestao: (municipioId: Id | undefined, municipioNome: string, municipioUf: string, placeNome: string) =>
    client().post<ApiResponse>('/places/usuario-sugestao', { municipioId, municipioNome, municipioUf, placeNome }),
};
