import type { PlaceProduct, ProductTileAnalytics } from '@/records';
import type { PlaceRef } from '@/services/navigation/routeParams';
import { type AppThunk, useAppDispatch, useAppSelector } from '@/store';
import { updateCartProductQuantity } from '@/store/actions/cartActions';
import { selectPlaceIdOf, selectProductQuantity, selectSignedInUsuario } from '@/store/selectors';
import type { Press } from '@/store/slices/placeCart';
import { getPlaceLayout } from '../placeLayout';

type ProductPress = Press & {
  analytics: ProductTileAnalytics;
  /** The note from the product's screen. An empty one does not change the note that the cart has. */
  productObservation?: string;
};

const press =
  (
    product: PlaceProduct,
    shownAt: PlaceRef | undefined,
    { operation, multipleToApply, analytics, productObservation }: ProductPress,
  ): AppThunk =>
  (dispatch, getState) => {
    // Only lists of the open place have these controls, so a product that names no place belongs to that one.
    const place = product.place ?? shownAt ?? getState().places.place;
    const { layout } = getPlaceLayout({
      isUniqueBaseActive: place?.isUniqueBaseActive,
      placeLayout: place?.hints?.layout,
      userHint: selectSignedInUsuario(getState())?.hints?.placeLayout,
    });
    const observacao = productObservation || undefined;
    dispatch(
      updateCartProductQuantity({
        product,
        operation,
        multipleToApply,
        observacao,
        analytics: { ...analytics, layout },
      }),
    );
  };

/** How much of a product is in the cart of its place, and the presses that change it. */
export function useProductIncrementer(product: PlaceProduct, place?: PlaceRef) {
  const dispatch = useAppDispatch();
  const placeId = useAppSelector(selectPlaceIdOf(product));
  const quantity = useAppSelector(selectProductQuantity(placeId, product._id));
  return { quantity, handleIncrementer: (pressed: ProductPress) => dispatch(press(product, place, pressed)) };
}
