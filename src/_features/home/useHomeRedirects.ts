import { useEffect } from 'react';
import { DEEP_LINK_REFERRENCE } from '@/config/constants';
import {
  getRouteOnShow,
  navigate,
  openCart,
  openCoupons,
  openOrderAboveList,
  openOrdersList,
} from '@/services/navigation';
import type { OrderParams } from '@/services/navigation/routeParams';
import { ENUM_PLACE_LIST_TYPE, ORDERS_STACK_ROUTES, Routes } from '@/services/navigation/routes';
import { store, useAppDispatch, useAppSelector } from '@/store';
import { clearMessageNotificationInfo } from '@/store/actions/chatActions';
import { setAppOpenedWithOrderNotification } from '@/store/actions/navActions';
import { deepLinkRedirectedFromPlaceScreen, showGeneralErrorModal } from '@/store/actions/noticeActions';
import { fetchPlaceData } from '@/store/actions/placeActions';
import { selectDeliveryAddress } from '@/store/selectors';

/** The home carries out what a link or a push asked for while no screen could. */
export function useHomeRedirects(): void {
  useCouponLink();
  useChatPush();
  usePlaceLink();
  useCartLink();
  useOrderPush();
  useHandleBannerDeeplink();
}

const { BANNER, CART, COUPON, PLACE } = DEEP_LINK_REFERRENCE;

/** A link waits for the home to be on show, so that it takes nobody away from anything else. */
function usePendingLink({ REFERRENCE }: { REFERRENCE: string }) {
  const isHomeOnShow = useAppSelector(({ nav }) => nav.screenAtual?.routeName === Routes.placeLista);
  const isWaiting = useAppSelector(({ notification }) => notification.deepLinkReferring === REFERRENCE);
  const startedApp = useAppSelector(({ nav }) => nav.appOpenedWithDeepLink);
  const arrivedOnHome = useAppSelector(({ notification }) => notification.deepLinkWasOpenedOnPlaceScreen);
  return { isWaiting: isWaiting && isHomeOnShow, startedApp, arrivedOnHome };
}

/** In a city that is not served no place and no cart can be asked for. */
const useIsServed = () => useAppSelector((state) => selectDeliveryAddress(state) !== null);

function useCouponLink(): void {
  const dispatch = useAppDispatch();
  const { isWaiting, startedApp, arrivedOnHome } = usePendingLink(COUPON);
  const hasAddress = useAppSelector(({ location }) => location.destinoEntrega !== null);
  const isGuest = useAppSelector(({ auth }) => auth.visitanteLogado);
  const isPending = isWaiting && hasAddress && (startedApp || arrivedOnHome) && !isGuest;

  useEffect(() => {
    if (!isPending) return;
    openCoupons();
    dispatch(deepLinkRedirectedFromPlaceScreen());
  }, [dispatch, isPending]);
}

function usePlaceLink(): void {
  const dispatch = useAppDispatch();
  const { isWaiting, startedApp } = usePendingLink(PLACE);
  const isServed = useIsServed();
  const placeId = useAppSelector(({ nav }) => nav.branchPlaceToBeOpenedId);
  // Each link is a new record: the same one may be tapped again while its place is still on the way.
  const link = useAppSelector(({ notification }) => notification.deeplink);
  const isPending = isWaiting && isServed && startedApp;

  useEffect(() => {
    if (isPending) dispatch(fetchPlaceData(placeId, true));
  }, [dispatch, isPending, placeId, link]);
}

function useCartLink(): void {
  const dispatch = useAppDispatch();
  const { isWaiting, arrivedOnHome } = usePendingLink(CART);
  const isServed = useIsServed();
  const placeId = useAppSelector(({ notification }) => notification.deeplink.placeId);
  const isPending = isWaiting && isServed && arrivedOnHome;

  useEffect(() => {
    if (!isPending) return;
    dispatch(deepLinkRedirectedFromPlaceScreen());
    if (placeId) openCart({ _id: placeId }, { isLatestShoppingCartsVisible: true });
  }, [dispatch, isPending, placeId]);
}

/** Opens the places of a linked banner, once the current address has banners. */
function useHandleBannerDeeplink(): void {
  const dispatch = useAppDispatch();
  const { isWaiting } = usePendingLink(BANNER);
  const link = useAppSelector(({ notification }) => notification.deepLinkBanner);
  const banners = useAppSelector((state) => state.banners.locationBanners);
  const isPending = isWaiting && Boolean(link?.listaId) && banners.length > 0;

  useEffect(() => {
    if (!isPending || !link) return;
    dispatch(deepLinkRedirectedFromPlaceScreen());
    const banner = banners.find(({ sigla }) => sigla === link.listaId);
    if (banner) {
      const { listaNome = banner.titulo, listaId = '', listaTipo = listaId } = link;
      navigate(Routes.placeListaPersonalizada, {
        listaNome,
        listaTipo,
        listaId,
        clickSource: `BANNER_${listaId}`,
        listType: ENUM_PLACE_LIST_TYPE.BANNER_PLACE,
      });
    } else {
      dispatch(showGeneralErrorModal('Promoção não encontrada ):'));
    }
  }, [dispatch, isPending, link, banners]);
}

const ORDER_AFTER_LIST = { chatPush: 100, orderPush: 400 };

/** Opens the orders tab with the order above its list. */
function openOrder(pedido: OrderParams['pedido'], delay: number): void {
  openOrdersList();
  setTimeout(() => openOrderAboveList({ pedido }), delay);
}

/** A tapped push about a new chat message leads to the order, whose screen opens the chat. */
function useChatPush(): void {
  const dispatch = useAppDispatch();
  // Each tap is a new record, so that a second push about the same order leads there again.
  const push = useAppSelector(({ chat }) => chat);

  useEffect(() => {
    const { chatNotificationPedidoCodigo: codigo, chatNotificationUsuarioId: usuarioId } = push;
    if (!codigo || !usuarioId || store.getState().auth.usuario?._id !== usuarioId) return;

    const screen = getRouteOnShow();
    if (screen?.name === ORDERS_STACK_ROUTES.ORDER_DETAILS && screen.params?.pedido.codigo === codigo) return;
    if (screen?.name === Routes.chat && screen.params?.chatObject.chat.orderDetails.order.code === codigo) {
      dispatch(clearMessageNotificationInfo());
      return;
    }
    openOrder({ codigo, usuarioId }, ORDER_AFTER_LIST.chatPush);
  }, [dispatch, push]);
}

/** An order push that was tapped while the app was closed. */
function useOrderPush(): void {
  const dispatch = useAppDispatch();

  useEffect(() => {
    const { wasAppOpenedWithOrderNotification, orderCode } = store.getState().nav.appOpenedWithOrderNotification;
    if (!wasAppOpenedWithOrderNotification || !orderCode) return;
    openOrder({ codigo: orderCode }, ORDER_AFTER_LIST.orderPush);
    dispatch(setAppOpenedWithOrderNotification({ wasAppOpenedWithOrderNotification: false }));
  }, [dispatch]);
}
