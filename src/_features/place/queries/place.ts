import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { useProductNavigation } from '@/catalogue/products/productNavigation';
import type { Id, PlaceProduct, PlaceRecord } from '@/records';
import { useRefreshOnFocus, useReloadOnReturn } from '@/services/cache';
import { dataOf } from '@/services/dataOf';
import { useRouteParams, useScreenNavigation } from '@/services/navigation';
import type { PlaceProfileParams } from '@/services/navigation/routeParams';
import { Routes } from '@/services/navigation/routes';
import { Requests } from '@/services/requests';
import { type AppThunk, useAppDispatch } from '@/store';
import { coordinate, selectDeliveryArea } from '@/store/actions/deliveryArea';
import { loadLocationData, setDestinoEntrega } from '@/store/actions/locationActions';
import { setPlace } from '@/store/actions/placeActions';
import { arePlacesOutdated } from '@/store/actions/systemActions';
import { useReportedQuery } from '@/store/useReportedQuery';
import { keepFavourite } from './favourite';

/** The address of an order. Its place is loaded for this one when the person has no address of their own. */
type OrderAddress = NonNullable<PlaceProfileParams['orderAddress']>;

const areaOfOrder = ({ cityId, bairro, latitudeUsuario, longitudeUsuario }: OrderAddress = {}) => ({
  municipioId: cityId,
  bairro,
  latitude: coordinate(latitudeUsuario),
  longitude: coordinate(longitudeUsuario),
});

/** Makes the address of the last visit the current one, where the store has none. */
const restoreAddress = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const isMissing = () => !getState().location.destinoEntrega;
  const address = await dispatch(loadLocationData());
  // The address applies at once. The promise waits for the server to be told of it, which nobody needs here.
  if (isMissing()) dispatch(setDestinoEntrega(address)).catch(() => undefined);
};

/** Asks for a place as it delivers to the current address. */
export const fetchPlace =
  (placeId: Id, orderAddress?: OrderAddress): AppThunk<Promise<PlaceRecord>> =>
  async (dispatch, getState) => {
    if (!getState().location.destinoEntrega) await dispatch(restoreAddress());
    const area = selectDeliveryArea(getState());
    if (area && !(area.latitude && area.longitude)) throw new Error('The delivery address has no coordinates');
    const { municipioId, bairro, latitude, longitude } = area ?? areaOfOrder(orderAddress);
    const askedAt = Date.now();
    const place = dataOf(await Requests.getPlace(placeId, municipioId, bairro, latitude, longitude));
    keepFavourite(place, askedAt);
    return place;
  };

type UseGetPlace = {
  placeId: Id;
  /** Opened above the place as soon as that has loaded. */
  product?: PlaceProduct;
  orderAddress?: OrderAddress;
};

/** The whole record of the place on show, for the current address. */
export function useGetPlace({ placeId, product, orderAddress }: UseGetPlace) {
  const dispatch = useAppDispatch();
  const {
    data: place,
    isFetching,
    isError,
    refetch,
  } = useReportedQuery({
    queryKey: ['GET_PLACE', placeId],
    queryFn: () => dispatch(fetchPlace(placeId, orderAddress)),
    step: 'useGetPlace.getPlace()',
    code: 73,
    // Fees and hours of an earlier visit may be wrong by now.
    gcTime: 0,
    // Makes each answer a new record, so that the place's notices come again even if nothing has changed.
    structuralSharing: false,
    refetchOnReconnect: ({ state }) => state.status === 'error',
  });
  useOpenPlace(place);
  useReloadAfterLongAbsence(refetch);
  usePlaceShouldNavigateToProduct({ place, product });
  return { place, placeLoading: isFetching, placeError: isError, getPlace: refetch };
}

/**
 * Makes the place on show the open one of the store, with its own cart, also when the person returns from another
 * place.
 */
function useOpenPlace(place: PlaceRecord | undefined): void {
  const dispatch = useAppDispatch();
  const open = useCallback(() => {
    if (place) dispatch(setPlace(place));
  }, [place]);
  useFocusEffect(open);
}

/**
 * After a long time away the place may have opened or closed. It is loaded again once its page is in front: the notices that
 * come with it would lie over the screen above.
 */
function useReloadAfterLongAbsence(reload: () => unknown): void {
  const dispatch = useAppDispatch();
  const { isFocused } = useScreenNavigation();
  const isOutdated = useRef(false);
  const catchUp = () => {
    if (!isOutdated.current || !isFocused()) return;
    isOutdated.current = false;
    reload();
  };
  useReloadOnReturn(() => {
    isOutdated.current ||= dispatch(arePlacesOutdated());
    catchUp();
  });
  useRefreshOnFocus(catchUp);
}

/** Opens the product that the route names, once: a reload of the place does not open it again. */
function usePlaceShouldNavigateToProduct({ place, product }: { place?: PlaceRecord; product?: PlaceProduct }): void {
  const { viewAux, listType, viewPosition } = useRouteParams(Routes.placeProfile);
  const { navigateToProduct } = useProductNavigation();
  const isOpened = useRef(false);
  useEffect(() => {
    if (!place || !product || isOpened.current) return;
    isOpened.current = true;
    const params = { viewAux, viewSource: listType, viewPosition, product, place };
    navigateToProduct({ params });
  }, [place]);
}
