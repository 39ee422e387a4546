import { useEffectEvent, useLayoutEffect } from 'react';
import { isNumber } from '@/helpers';
import appEventBus, { TD_EVENTS } from '@/services/events';
import { firstScreen } from '@/services/firstScreen';
import { openEntregarOndeModal } from '@/services/navigation/openEntregarOndeModal';
import { Routes } from '@/services/navigation/routes';
import { type AppThunk, useAppDispatch } from '@/store';
import { getEggCampaings } from '@/store/actions/eggActions';
import { followSavedAddress, loadLocationData, setDestinoEntrega } from '@/store/actions/locationActions';
import { screenChange } from '@/store/actions/navActions';
import { fetchCountPedidosCorrentes } from '@/store/actions/orderActions';
import { setPlacesLoading } from '@/store/actions/placeListActions';
import { arePlacesOutdated } from '@/store/actions/systemActions';

/** Applies the address of the last visit, which loads its places, or asks for one. */
const openWithStoredAddress = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  // The check of the session has applied a person's address already; for a guest there is no such check.
  if (!getState().location.destinoEntrega) {
    await dispatch(setDestinoEntrega(await dispatch(loadLocationData())));
  }
  const { destinoEntrega: address } = getState().location;
  const { latitude, longitude } = address?.latitudeLongitude ?? {};
  const isOnMap = isNumber(latitude) && isNumber(longitude);
  if (!isOnMap) {
    dispatch(setPlacesLoading(false));
    // At the start the home mounts before the navigation container around it.
    await Promise.resolve();
    openEntregarOndeModal();
  }
  await firstScreen.stands;
  if (isOnMap && !getState().auth.visitanteLogado) dispatch(getEggCampaings());
  // The number on the orders' tab.
  dispatch(fetchCountPedidosCorrentes());
  dispatch(followSavedAddress());
};

/** Whether the app comes back after so long that its list may be wrong. */
const isListOutdated = (): AppThunk<Promise<boolean>> => async (dispatch) => {
  if (!dispatch(arePlacesOutdated())) return false;
  return Boolean((await dispatch(loadLocationData()))?.latitudeLongitude);
};

type HomeLoads = { reload: () => void; scrollToTop: () => void };

/** Decides when the home's content is loaded, and loaded again. */
export function useHomeLoads({ reload, scrollToTop }: HomeLoads): void {
  const dispatch = useAppDispatch();
  const toTop = useEffectEvent(scrollToTop);
  const loadIfOutdated = useEffectEvent(async () => {
    if (await dispatch(isListOutdated())) reload();
  });

  // A layout effect runs before the effects of the home's parts, so that the places are asked for first.
  useLayoutEffect(() => {
    const subscriptions = [
      appEventBus.addListener(TD_EVENTS.SCROLL_TOP_PLACE_LIST, () => toTop()),
      appEventBus.addListener(TD_EVENTS.DESTINO_ENTREGA_FETCHED, () => toTop()),
      appEventBus.addListener(TD_EVENTS.APP_FOREGROUND, () => loadIfOutdated()),
    ];
    dispatch(screenChange({ routeName: Routes.placeLista }));
    // The places have been asked for by the time that a step can fail here.
    dispatch(openWithStoredAddress()).catch(() => {});
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  }, [dispatch]);
}
