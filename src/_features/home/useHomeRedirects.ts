import { useEffect } from 'react';
import { selectUsableAddress } from '@/_features/cart/queries/openCarts';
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
import { type AppThunk, type RootState, store, useAppDispatch, useAppSelector } from '@/store';
import { clearMessageNotificationInfo } from '@/store/actions/chatActions';
import { setAppOpenedWithOrderNotification } from '@/store/actions/navActions';
import {
  branchLinkFoiAbertaTelaInicial,
  deepLinkRedirectedFromPlaceScreen,
  deepLinkWasOpenedOnPlaceScreen,
  openLoginNecessaryToOpenDeepLinkModal,
  showGeneralErrorModal,
  toggleCartListModal,
} from '@/store/actions/noticeActions';
import { loadLinkedPlace } from '@/store/actions/placeActions';
import { selectDeliveryAddress } from '@/store/selectors';
import type { DeepLink } from '@/store/slices/notification';

/** The home carries out what a link or a push asked for while no screen could. */
export function useHomeRedirects(): void {
  useWaitingLink();
  useChatPush();
  useOrderPush();
}

/** The link that waits, as soon as what it leads to can be shown. */
function selectDueLink(state: RootState): DeepLink | null {
  const { auth, banners, location, nav, notification } = state;
  const link = notification.deeplink;
  if (link?.stage !== 'waiting') return null;
  // In a city that is not served no place and no cart can be asked for.
  const isServed = selectDeliveryAddress(state) !== null;
  const isDue: Record<DeepLink['kind'], boolean> = {
    PLACE: isServed,
    CART: isServed,
    BANNER: banners.locationBanners.length > 0,
    COUPON: location.destinoEntrega !== null && !auth.visitanteLogado,
    CART_LIST: selectUsableAddress(state) !== null || auth.visitanteLogado,
  };
  // The list of carts shows above any screen; the others would take the person away from it.
  const isFree = link.kind === 'CART_LIST' || nav.screenAtual?.routeName === Routes.placeLista;
  return isFree && isDue[link.kind] ? link : null;
}

function useWaitingLink(): void {
  const dispatch = useAppDispatch();
  const link = useAppSelector(selectDueLink);
  useEffect(() => {
    if (link) dispatch(follow(link));
  }, [dispatch, link]);
}

const follow =
  (link: DeepLink): AppThunk =>
  (dispatch, getState) => {
    // A link to a place stays until the place has loaded.
    if (link.kind !== 'PLACE') dispatch(deepLinkRedirectedFromPlaceScreen());
    switch (link.kind) {
      case 'PLACE':
        dispatch(openLinkedPlace(link));
        break;
      case 'COUPON':
        openCoupons();
        break;
      case 'CART':
        openCart({ _id: link.data.placeId }, { isLatestShoppingCartsVisible: true });
        break;
      case 'BANNER':
        dispatch(openLinkedBanner(link.data));
        break;
      case 'CART_LIST':
        if (getState().auth.visitanteLogado) {
          dispatch(openLoginNecessaryToOpenDeepLinkModal(DEEP_LINK_REFERRENCE.CART_LIST.LOGIN_MESSAGE));
        } else dispatch(toggleCartListModal({ openModal: true }));
        break;
      default:
        link satisfies never;
    }
  };

const openLinkedPlace =
  (link: Extract<DeepLink, { kind: 'PLACE' }>): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const followAgain = (): AppThunk => () => {
      dispatch(deepLinkWasOpenedOnPlaceScreen(link));
      dispatch(branchLinkFoiAbertaTelaInicial());
    };
    const place = await dispatch(loadLinkedPlace(link, followAgain));
    if (!place) return;
    navigate(Routes.placeProfile, {
      place,
      clickSourceList: 'LINK_DIRETO',
      listType: ENUM_PLACE_LIST_TYPE.SHARE_LINK_PLACE,
    });
    dispatch(deepLinkRedirectedFromPlaceScreen());
  };

/** Opens the places of a banner, where the current address has it. */
const openLinkedBanner =
  ({ listaNome, listaTipo, listaId }: Extract<DeepLink, { kind: 'BANNER' }>['data']): AppThunk =>
  (dispatch, getState) => {
    const banner = getState().banners.locationBanners.find(({ sigla }) => sigla === listaId);
    if (!banner) {
      dispatch(showGeneralErrorModal('Promoção não encontrada ):'));
      return;
    }
    navigate(Routes.placeListaPersonalizada, {
      listaNome: listaNome ?? banner.titulo,
      listaTipo,
      listaId,
      clickSource: `BANNER_${listaId}`,
      listType: ENUM_PLACE_LIST_TYPE.BANNER_PLACE,
    });
  };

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
