import { useEffect } from 'react';
import { DEEP_LINK_REFERRENCE } from '@/config/constants';
import { openCart, openCoupons } from '@/services/navigation';
import { useAppDispatch, useAppSelector } from '@/store';
import { deepLinkRedirectedFromPlaceScreen } from '@/store/actions/noticeActions';
import { fetchPlaceData } from '@/store/actions/placeActions';

const { CART, COUPON, PLACE } = DEEP_LINK_REFERRENCE;

/** Links wait for the address, without which no place or cart can be asked for. */
function usePendingLink() {
  const hasAddress = useAppSelector(({ location }) => location.destinoEntrega !== null);
  const kind = useAppSelector(({ notification }) => notification.deepLinkReferring);
  const startedApp = useAppSelector(({ nav }) => nav.appOpenedWithDeepLink);
  const arrivedOnHome = useAppSelector(({ notification }) => notification.deepLinkWasOpenedOnPlaceScreen);
  return { kind: hasAddress ? kind : '', startedApp, arrivedOnHome };
}

export function useCouponLink(): void {
  const dispatch = useAppDispatch();
  const { kind, startedApp, arrivedOnHome } = usePendingLink();
  const isGuest = useAppSelector(({ auth }) => auth.visitanteLogado);
  const isPending = kind === COUPON.REFERRENCE && (startedApp || arrivedOnHome) && !isGuest;

  useEffect(() => {
    if (!isPending) return;
    openCoupons();
    dispatch(deepLinkRedirectedFromPlaceScreen());
  }, [dispatch, isPending]);
}

export function usePlaceLink(): void {
  const dispatch = useAppDispatch();
  const { kind, startedApp } = usePendingLink();
  const placeId = useAppSelector(({ nav }) => nav.branchPlaceToBeOpenedId);
  const isPending = kind === PLACE.REFERRENCE && startedApp;

  useEffect(() => {
    if (isPending) dispatch(fetchPlaceData(placeId, true));
  }, [dispatch, isPending, placeId]);
}

export function useCartLink(): void {
  const dispatch = useAppDispatch();
  const { kind, arrivedOnHome } = usePendingLink();
  const placeId = useAppSelector(({ notification }) => notification.deeplink.placeId);
  const isPending = kind === CART.REFERRENCE && arrivedOnHome;

  useEffect(() => {
    if (!isPending) return;
    dispatch(deepLinkRedirectedFromPlaceScreen());
    if (placeId) openCart({ _id: placeId }, { isLatestShoppingCartsVisible: true });
  }, [dispatch, isPending, placeId]);
}
