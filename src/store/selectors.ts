import type { Cart, CartProduct, DeliveryAddress, Id, PlaceProduct, Usuario } from '@/records';
import type { RootState } from './index';
import type { CartTrace } from './slices/carts';
import { lineOf, type PlaceCart, UNKNOWN_CART } from './slices/placeCart';

/** A guest may have a `usuario` too, with nothing but `hints`. */
export const selectSignedInUsuario = ({ auth }: RootState): Usuario | null =>
  auth.usuario?._id ? (auth.usuario as Usuario) : null;

/** The address that requests may be sent for. The store holds `{}` while the chosen address's city is not served. */
export const selectDeliveryAddress = ({ location }: RootState): DeliveryAddress | null =>
  location.destinoEntrega?.municipio?._id ? location.destinoEntrega : null;

/** There are questions for the card on the home, or their thanks. */
export const selectIsSurveyOnShow = ({ egg }: RootState): boolean =>
  egg.survey.length > 0 && !egg.surveyFlags.shouldSurveyDisappear;

/** The person's cart at a place: what is known of it, whether it is loading or failed to, the quantities on show. */
export const selectPlaceCart =
  (placeId: Id | undefined) =>
  ({ places }: RootState): PlaceCart =>
    places.carts[placeId ?? ''] ?? UNKNOWN_CART;

export const selectCarrinhoOfPlace =
  (placeId: Id | undefined) =>
  (state: RootState): Partial<Cart> | null =>
    selectPlaceCart(placeId)(state).cart;

/** The trace of an order at a place that this phone has sent without getting an answer. Its cart may be gone by now. */
export const selectTraceOfLostOrder =
  (placeId: Id) =>
  ({ places }: RootState): CartTrace | undefined =>
    Object.values(places.cartTraces).find(({ lost }) => lost?.place._id === placeId);

/** Where a product is bought. The lists of a place's own page may leave it out: then it is the place that is open. */
export const selectPlaceIdOf =
  ({ placeId, place }: PlaceProduct) =>
  ({ places }: RootState): Id | undefined =>
    placeId ?? place?._id ?? places.place?._id;

/** How much of a product is on show: in the cart, with the presses that are still to be sent. Kilograms when weighed. */
export const selectProductQuantity =
  (placeId: Id | undefined, productId: Id) =>
  (state: RootState): number =>
    selectPlaceCart(placeId)(state).quantities[productId] ?? 0;

/** Something of the place's cart waits to be sent or is under way. */
export const selectIsCartChanging =
  (placeId: Id | undefined) =>
  (state: RootState): boolean =>
    selectPlaceCart(placeId)(state).waiting.some(({ kind }) => kind !== 'read');

/** The line with that id in the cart at a place, or the one that the controls of the product with that id show and change. */
export const selectProductOnCart =
  (placeId: Id | undefined, id: Id) =>
  (state: RootState): CartProduct | undefined =>
    lineOf(selectPlaceCart(placeId)(state).cart?.produtos, id);
