import type { Cart, CartAnalytics, PlaceProduct } from '@/records';
import { FACEBOOK_EVENTS, sendFacebookAnalytics, sendFirebaseAnalytics } from '@/services/analytics';
import type { AppThunk } from '@/store';
import { sendError } from '../errorActions';

type Added = { product: PlaceProduct; quantidade: number; analytics: CartAnalytics };

/**
 * Records "add_to_cart". The cart's queue does so for each product that it adds. Only the product screen of a food
 * place calls it too: there a saved line counts as an add.
 */
export const registerAddToCart =
  ({ _id: cartId = '', place }: Partial<Cart>, { product, quantidade, analytics }: Added): AppThunk =>
  (dispatch) => {
    const { layout, location, ...view } = analytics;
    const isFromTile = typeof layout === 'string';
    sendFirebaseAnalytics({
      event: 'add_to_cart',
      params: {
        brand: place?.nomeExibicao,
        product_name: product.nome,
        product_price: product.preco,
        quantity: quantidade,
        placeId: place?._id,
        carrinhoId: cartId,
        produtoNome: product.nome,
        produtoId: product._id,
        produtoPreco: product.preco,
        produtoPrecoAnterior: product.precoAntigo,
        produtoPromocao: product.isPromocao,
        produtoQtd: quantidade,
        ...view,
        // Tiles tell where they stand; the product screen does not.
        ...(isFromTile && { location, layout }),
      },
    });
    // The first product from a tile begins the cart, which has no id yet: that is no fault.
    if (cartId || isFromTile) {
      sendFacebookAnalytics(FACEBOOK_EVENTS.ADD_TO_CART, { content_id: cartId, currency: product.preco });
    } else dispatch(sendError('Carrinho não existe, não foi possível salvar Firebase analytics', 78));
  };
