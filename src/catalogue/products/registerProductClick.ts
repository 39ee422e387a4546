import { capitalize, capitalizeFirstLetter } from '@/helpers';
import type { PlaceProduct } from '@/records';
import { AnalyticsAdapter } from '@/services/analytics';

type ClickedProduct = Pick<PlaceProduct, '_id'> &
  Partial<Pick<PlaceProduct, 'placeId' | 'place' | 'nome' | 'preco' | 'precoAntigo' | 'isPromocao' | 'cashback'>>;

type ProductClick = {
  product: ClickedProduct;
  /** From 1. */
  positionInList: number;
  location?: string;
  listType?: string;
  listName: string;
  searchTerm?: string;
};

/** Records that a product was opened from a list. */
export function registerProductClick(click: ProductClick): void {
  const { _id, placeId, place, nome, preco, precoAntigo, isPromocao, cashback } = click.product;
  AnalyticsAdapter.trackEvent('Product Clicked', {
    location: capitalize(click.location),
    searchTerm: click.searchTerm,
    positionInList: click.positionInList,
    listName: capitalizeFirstLetter(click.listName),
    listType: click.listType,
    product: {
      id: _id,
      placeId: placeId ?? place?._id,
      nome,
      preco,
      isPromocao,
      ...(precoAntigo && { precoAntigo }),
      ...(cashback && { cashback }),
    },
  });
}
