import type { PlaceProduct } from '@/records';
import { sendFirebaseAnalytics } from '@/services/analytics';
import type { ProductScreenParams } from '@/services/navigation/routeParams';

/** Records that a product was looked at, and where it had been found. */
export function registerProductView(product: PlaceProduct, params: ProductScreenParams): void {
  const { _id, nome, preco, precoAntigo, isPromocao, placeId, place, cashback } = product;
  sendFirebaseAnalytics({
    event: 'view_item',
    shouldSaveOnDB: true,
    params: {
      produtoId: _id,
      produtoNome: nome,
      produtoPreco: preco,
      produtoPrecoAnterior: precoAntigo,
      produtoPromocao: isPromocao,
      placeId: placeId ?? place?._id,
      produtoCategoriaId: params.categoryId,
      produtoCategoriaNome: params.categoryName,
      viewSource: params.viewSource,
      viewAux: params.viewAux,
      viewPosition: params.viewPosition,
      ...(precoAntigo && { precoAntigo }),
      ...(cashback && { cashback }),
    },
  });
}
