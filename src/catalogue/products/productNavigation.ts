import { sameNames } from '@/helpers/sameNames';
import { useScreenNavigation } from '@/services/navigation';
import type { ProductScreenParams } from '@/services/navigation/routeParams';
import { Routes } from '@/services/navigation/routes';
import { registerProductClick } from './registerProductClick';

/** Where a product was seen; sent along when it is viewed and when it is put into the cart. */
export const ENUM_PRODUCT_VIEW_SOURCE = sameNames(
  'TELA_INICIAL_TARVO_DESCONTO',
  'TELA_INICIAL_FRETE_GRATIS',
  'BANNER_PRIMEIRO_PEDIDO_APP',
  'BANNER_PRIMEIRO_PEDIDO_PLACE',
  'BANNER_PRODUTO',
  'PLACE_SEARCH',
  'PLACE_PROFILE',
  'PLACE_PRODUTO_CATEGORIA',
  'PLACE_TARVO_DESCONTO',
  'PLACE_PROMOCAO',
  'PLACE_PRIMEIRA_COMPRA',
  'PLACE_PECA_NOVAMENTE',
  'GLOBAL_SEARCH',
  'SUGESTAO_HISTORICO_USUARIO',
  'SUGESTAO_COMPRA_PRODUTO',
);

type ProductPress = {
  params: ProductScreenParams;
  location?: string;
  /** From 1. */
  positionInList?: number;
  listType?: string;
  listName?: string;
};

/** "push" opens the product above whatever is open, "navigate" in the product stack that may be open already. */
export type ProductNavigationMethod = 'navigate' | 'push';

export function useProductNavigation(navigationMethod: ProductNavigationMethod = 'navigate') {
  const navigation = useScreenNavigation();
  return {
    /** The analytics hear of the press only if it comes with `location` and `positionInList`. */
    navigateToProduct({ params, location, positionInList, listType, listName = '' }: ProductPress) {
      // The second half of a double press would open the product twice.
      if (navigationMethod === 'push' && !navigation.isFocused()) return;
      const product = params.product ?? params.productToBeEdited;
      if (product && location && positionInList) {
        registerProductClick({ product, location, positionInList, listType, listName });
      }
      navigation[navigationMethod](Routes.productRoutes, { screen: Routes.product, params });
    },
  };
}

export function usePushToProduct() {
  const { navigateToProduct } = useProductNavigation('push');
  return { pushToProduct: (params: ProductScreenParams) => navigateToProduct({ params }) };
}
