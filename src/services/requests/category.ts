import type { Id, ProductCategory } from '@/records';
import { serverPath } from '@/services/http/serverPath';
import { client } from './client';

export const categoryRequests = {
  getCategoriasByPlaceId: (placeId: Id) =>
    client().get<ProductCategory[]>(serverPath`/produtos/place/${placeId}/venda/categorias`),
};
