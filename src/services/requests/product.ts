import { stringifyQueryString } from '@/helpers';
import type { ApiResponse, Id, PlaceCategory, PlaceProduct, PlaceSearchResult } from '@/records';
import { serverPath } from '@/services/http/serverPath';
import { client } from './client';
import { type CoordinateText, coordinates } from './coordinate';
import { PLACE_MARKET_SECTION_ITEMS_LIMIT } from './placeMarket';

export const productRequests = {
  getProdutoDataById: (productId: Id, placeId: Id) =>
    client().get<ApiResponse<PlaceProduct>>(serverPath`/produtos/${productId}/place/${placeId}`),

  getProductRecommendations: (product: { placeId: Id; produtoCategoriaId: Id; produtoId: Id }) =>
    client().get<PlaceProduct[]>(`/produtos/app/recommendations-same-subcategory?${stringifyQueryString(product)}`),

  getProdutosEmPromocaoByPlaceId: (placeId: Id) =>
    client().get<PlaceProduct[]>(serverPath`/produtos/place/${placeId}/venda/promocao`),

  getProdutosSazonaisByPlaceId: (placeId: Id) =>
    client().get<PlaceProduct[] | undefined>(serverPath`/produtos/place/${placeId}/venda/sazonal`),

  getProdutosSazonais: (
    municipioId: Id | undefined,
    bairro: string | undefined,
    latitude: CoordinateText,
    longitude: CoordinateText,
  ) => {
    const query = stringifyQueryString({
      municipioId,
      bairro,
      ...coordinates(latitude, longitude),
    });
    return client().get<PlaceProduct[]>(`/api/places/app/sazonal?${query}`);
  },

  /** The sections of a market place, or of one of its categories, each with its first products. */
  getPlaceMarketCategories: (placeId: Id, categoriaId?: Id) => {
    const query = stringifyQueryString({ categoriaId, limitProducts: PLACE_MARKET_SECTION_ITEMS_LIMIT });
    return client().get<ApiResponse<PlaceCategory[]>>(`${serverPath`/produtos/place/${placeId}/market`}?${query}`);
  },

  getProdutosByCategoriaId: (placeId: Id, categoryId: Id) =>
    client().get<PlaceProduct[]>(serverPath`/produtos/place/${placeId}/categoria/${categoryId}`),

  /** Searches inside one place. */
  buscaPorProdutoECategoria: (placeId: Id, busca: string, limit: number) =>
    client().post<PlaceSearchResult>('/produtos/buscar/produto-e-categoria-venda', { placeId, busca, limit }),

  getProductsWithFirstOrderByPlace: (placeId: Id) =>
    client().get<ApiResponse<PlaceProduct[]>>(serverPath`/produtos/first-purchase-products-place/${placeId}/`),

  getProductsSearchHistory: () => client().get<ApiResponse<string[]>>('/produtos/search/history'),
};
