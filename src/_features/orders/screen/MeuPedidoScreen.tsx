import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { GeneralError, Loader, RefreshControl, RefreshFailure, Refusal } from '@/_components';
import { colors, normalizeWidPx, PAGE_EDGE } from '@/config/theme';
import { AnalyticsAdapter } from '@/services/analytics';
import appEventBus, { TD_EVENTS } from '@/services/events';
import { useInterval, useIsFirstRender } from '@/services/hooks';
import { serverNow } from '@/services/http/serverTime';
import { useRouteParams, useScreenNavigation } from '@/services/navigation';
import type { OrderParams } from '@/services/navigation/routeParams';
import { ORDERS_STACK_ROUTES } from '@/services/navigation/routes';
import { useAppDispatch, useAppSelector } from '@/store';
import { failureText, sendError } from '@/store/actions/errorActions';
import { showGeneralErrorModal } from '@/store/actions/noticeActions';
import { setActualPedido } from '@/store/actions/orderActions';
import { getFormasPagamento, getFormasPagamentoByPlaceId } from '@/store/actions/systemActions';
import { OrderRefusal, useOrder } from '../queries/order';
import { OrderNavigationBar } from './OrderNavigationBar';
import { OrderQuestions } from './OrderQuestions';
import { OrderSections } from './OrderSections';
import { useLeavePaymentPage } from './useLeavePaymentPage';
import { useOpenPaymentPage } from './useOpenPaymentPage';

const REDRAWN_EVERY = 5000;

/** One order, kept up to date for as long as it is on show. A guest has none, and finds the list that says so. */
export function MeuPedidoScreen() {
  const navigation = useScreenNavigation();
  const isGuest = useAppSelector(({ auth }) => auth.visitanteLogado);
  useEffect(() => {
    if (isGuest) navigation.popTo(ORDERS_STACK_ROUTES.ORDERS_LIST);
  }, [isGuest]);
  return isGuest ? null : <OrderScreen />;
}

function OrderScreen() {
  const dispatch = useAppDispatch();
  const params = useRouteParams(ORDERS_STACK_ROUTES.ORDER_DETAILS);
  const { pedido } = params;
  const { order, failure, isOutdated, isFetching, refresh, startOver } = useOrder(pedido.codigo);
  const now = useNow();

  const refreshPedido = async () => {
    const { arrived, refusal } = await refresh();
    if (refusal) dispatch(showGeneralErrorModal(refusal.message));
    return arrived;
  };

  usePaymentMethods(order ?? pedido, isFetching);
  useOrderEvents(pedido.codigo, refresh);
  useVisits(params, { refreshPedido, startOver });
  useOpenPaymentPage(order, refreshPedido);
  useLeavePaymentPage(order);
  useFocusEffect(
    useCallback(() => {
      // The app loads this order again when it returns to the front.
      dispatch(setActualPedido(pedido));
    }, [pedido]),
  );
  useEffect(() => AnalyticsAdapter.registerScreenView('MeuPedidoScreen'));

  // A refusal shows in the server's words, where it has some.
  if (failure instanceof OrderRefusal && failure.message) {
    return (
      <>
        <OrderAnalytics />
        <Refusal text={failure.message} onReload={startOver} />
      </>
    );
  }
  return (
    <View style={styles.screen}>
      <OrderNavigationBar order={order} refreshScreen={refreshPedido} handleRefresh={refreshPedido} now={now} />
      {order ? (
        <>
          <ScrollView
            contentContainerStyle={styles.content}
            refreshControl={<RefreshControl refreshing={isFetching} onRefresh={() => void refreshPedido()} />}
          >
            {isOutdated && <RefreshFailure onReload={refreshPedido} style={styles.outdated} />}
            <OrderSections order={order} refreshScreen={refreshPedido} now={now} />
          </ScrollView>
          <OrderAnalytics />
        </>
      ) : failure ? (
        <>
          <OrderAnalytics />
          <GeneralError buttonText="recarregar" onButtonPress={startOver} />
        </>
      ) : (
        <Loader />
      )}
      <OrderQuestions order={order} refreshScreen={refreshPedido} now={now} />
    </View>
  );
}

/** The server's time, renewed every few seconds while the screen is on show, for the rules that depend on it. */
function useNow(): number {
  const isOnShow = useIsFocused();
  const [now, setNow] = useState(serverNow);
  const { createSetInterval, clearSetInterval } = useInterval();
  useEffect(() => {
    if (isOnShow) createSetInterval(() => setNow(serverNow()), REDRAWN_EVERY);
    else clearSetInterval();
  }, [isOnShow]);
  return now;
}

/**
 * Loads the ways to pay, for the order's summary and its payment. A place's own card is only in that place's list. An
 * order that a push has opened is known by its code alone at first, so the place may become known later.
 */
function usePaymentMethods({ formaPagamento = '', placeId }: OrderParams['pedido'], isFetching: boolean): void {
  const dispatch = useAppDispatch();
  const isFirst = useIsFirstRender();
  const isKnown = useAppSelector(({ system }) => Boolean(system.formasPagamento[formaPagamento]));
  const cardOfPlace = formaPagamento === 'CARTAO_PROPRIO_CREDITO' && placeId;
  const load = () => dispatch(cardOfPlace ? getFormasPagamentoByPlaceId(cardOfPlace) : getFormasPagamento());
  useEffect(() => {
    load();
  }, [cardOfPlace]);
  // When the ways to pay have failed, they are loaded again along with the order.
  useEffect(() => {
    if (isFetching && !isFirst && !isKnown) load();
  }, [isFetching]);
}

/**
 * Keeps the order up to date by itself. The person has not asked for that, and is not told when the server refuses it.
 */
function useOrderEvents(codigo: string, refresh: () => Promise<unknown>): void {
  const dispatch = useAppDispatch();
  const usuarioId = useAppSelector(({ auth }) => auth.usuario?._id);
  const updateFromNotificacao = useEffectEvent((pedido: { codigo: string }) => {
    try {
      if (pedido.codigo === codigo) refresh();
    } catch (error) {
      const event = JSON.stringify({ usuarioId, pedido });
      dispatch(sendError(`MeuPedidoScreen.updateFromNotificacao(). ${failureText(error)} ${event}`, 29));
    }
  });
  useEffect(() => {
    const events = [TD_EVENTS.PEDIDO_STATUS_CHANGED, TD_EVENTS.PEDIDO_NEW_MESSAGE] as const;
    const subscriptions = events.map((event) =>
      appEventBus.addListener(event, (pedido) => updateFromNotificacao(pedido)),
    );
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  }, []);
}

type Loads = { refreshPedido: () => Promise<unknown>; startOver: () => Promise<void> };

/** Loads the order again where a further visit to its open screen asks for that. The first visit loads it anyway. */
function useVisits(
  { refreshScreen, pedidoScreenMustReRender }: OrderParams,
  { refreshPedido, startOver }: Loads,
): void {
  const navigation = useScreenNavigation();
  const isFirst = useIsFirstRender();
  useEffect(() => {
    if (!refreshScreen && !pedidoScreenMustReRender) return;
    // Reset, so that this effect also runs when the next visit asks.
    navigation.setParams({ refreshScreen: false, pedidoScreenMustReRender: false });
    if (isFirst) return;
    if (pedidoScreenMustReRender) startOver();
    else refreshPedido();
  }, [refreshScreen, pedidoScreenMustReRender]);
}

/** Records the visit, with what the screen before knew of the order. */
function OrderAnalytics() {
  const { pedido } = useRouteParams(ORDERS_STACK_ROUTES.ORDER_DETAILS);
  const [{ status, _id, precoProdutos, precoTotal, createdAt, codigo, ...rest }] = useState(pedido);
  const { hasBriselAccess, placeId, refundValue, usuarioRecebeu } = rest;
  useFocusEffect(
    useCallback(() => {
      AnalyticsAdapter.trackScreen('Order', {
        status,
        id: _id,
        precoProdutos,
        precoTotal,
        data: createdAt,
        codigo,
        hasBriselAccess,
        placeId,
        refundValue,
        usuarioRecebeu,
      });
    }, []),
  );
  return null;
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  outdated: { marginHorizontal: PAGE_EDGE },
  content: { gap: normalizeWidPx(24), paddingVertical: normalizeWidPx(20) },
});
