import type { Id, PlaceProduct } from '@/records';
import type { Sandbox } from '../../../sandbox/server';
import { idOf } from '../../../sandbox/server/ids';
import { getCarrinho, updateCartProductQuantity } from '../actions/cartActions';
import { setPlace } from '../actions/placeActions';
import { selectPlaceCart } from '../selectors';
import { signedInStore } from './signedInStore';

/** Ana has carts at the first two, and none at the third. */
export const [DONA_NICE, SABOR_DA_BARRA, PADARIA] = [idOf('b1', 1), idOf('b1', 15), idOf('b1', 20)] as const;

export const TILE = { location: 'Cardápio', viewPosition: 1, layout: 'FOOD_A' };

/** Ana's app, with the server's own view of her carts beside it. */
export function openCartTester(sandbox: Sandbox) {
  const opened = signedInStore(sandbox);
  const { dispatch, state, usuario } = opened;
  const linesAt = (placeId: Id) =>
    sandbox.db.carts.find((cart) => cart.usuarioId === usuario._id && cart.placeId === placeId)?.lines ?? [];
  return {
    ...opened,
    places: () => state().places,
    at: (placeId: Id) => selectPlaceCart(placeId)(state()),
    /** What the server holds: of each line the product and the quantity. */
    linesAt: (placeId: Id) => linesAt(placeId).map(({ produtoId, quantidade }) => [produtoId, quantidade]),
    notesAt: (placeId: Id) => linesAt(placeId).map(({ observacao }) => observacao),
    /** As the controls of products show it: of several lines of a product the first. */
    quantitiesAt: (placeId: Id) =>
      Object.fromEntries(
        linesAt(placeId)
          .map(({ produtoId, quantidade }) => [produtoId, quantidade])
          .reverse(),
      ),
    /** Opens a place's screen; resolves when its cart has been read. */
    open(placeId: Id) {
      const place = sandbox.db.places.get(placeId);
      if (place) dispatch(setPlace(place as never));
      return dispatch(getCarrinho(placeId, true));
    },
    press: (product: PlaceProduct, operation: 'increment' | 'decrement' = 'increment', observacao?: string) =>
      dispatch(updateCartProductQuantity({ product, operation, observacao, analytics: TILE })),
    /** Products that can be ordered without choosing anything. */
    plainProducts: (placeId: Id) =>
      sandbox.db.products.where(
        ({ status, isPesavel, controlaEstoque, variacoes, ...product }) =>
          product.placeId === placeId && status === 'ATIVO' && !isPesavel && !controlaEstoque && !variacoes.length,
      ) as PlaceProduct[],
  };
}
