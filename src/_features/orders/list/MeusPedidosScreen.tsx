import { useEffect, useState } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, StyleSheet, View } from 'react-native';
import { GeneralError, NextPage, RefreshControl, RefreshFailure, Shimmer, Skeleton } from '@/_components';
import { EmptyState } from '@/catalogue/EmptyState';
import { RowWindow } from '@/catalogue/rowWindow/RowWindow';
import { colors, normalizeWidPx, PAGE_EDGE } from '@/config/theme';
import { NavigationBarComponent, StatusBarComponent } from '@/legacy-components';
import type { OrderListEntry } from '@/records';
import { AnalyticsAdapter } from '@/services/analytics';
import { useReloadOnReconnect } from '@/services/cache';
import appEventBus, { TD_EVENTS } from '@/services/events';
import { orderScreenParams, useScreenNavigation } from '@/services/navigation';
import { ORDERS_STACK_ROUTES } from '@/services/navigation/routes';
import { type AppThunk, useAppDispatch, useAppSelector } from '@/store';
import {
  beginPedidos,
  fetchCountPedidosCorrentes,
  getMorePedidos,
  reloadPedidos,
  setPedidosScreenHasMounted,
} from '@/store/actions/orderActions';
import { selectSignedInUsuario } from '@/store/selectors';
import { ORDER_ROW_HEIGHT, PedidoItemLista } from './PedidoItemLista';

/** The tab of the person's orders, the latest first. */
export function MeusPedidosScreen() {
  const dispatch = useAppDispatch();
  const usuarioId = useAppSelector((state) => selectSignedInUsuario(state)?._id);

  // A guest who signs in finds their orders here.
  useEffect(() => {
    if (usuarioId) dispatch(beginPedidos());
  }, [usuarioId]);

  const refresh = (load: () => AppThunk<Promise<boolean>>) => {
    dispatch(fetchCountPedidosCorrentes());
    return dispatch(load());
  };
  useEffect(() => {
    dispatch(setPedidosScreenHasMounted(true));
    const messages = appEventBus.addListener(TD_EVENTS.PEDIDO_NEW_MESSAGE, () => refresh(reloadPedidos));
    return () => {
      messages.remove();
      dispatch(setPedidosScreenHasMounted(false));
    };
  }, []);

  return (
    <View style={styles.screen}>
      <StatusBarComponent />
      <NavigationBarComponent title="Pedidos" />
      <Orders onRefresh={() => refresh(beginPedidos)} />
    </View>
  );
}

type OrdersProps = { onRefresh: () => Promise<boolean> };

function Orders({ onRefresh }: OrdersProps) {
  const dispatch = useAppDispatch();
  const navigation = useScreenNavigation();
  const pedidos = useAppSelector(({ system }) => system.pedidos);
  const isLoading = useAppSelector(({ system }) => system.pedidosLoading);
  const rest = useAppSelector(({ system }) => system.pedidosRest);
  const isGuest = useAppSelector((state) => selectSignedInUsuario(state) === null);
  const [isRefreshing, setIsRefreshing] = useState(false);
  /** The list whose refresh failed. It is up to date again when another load has brought a newer one. */
  const [outdated, setOutdated] = useState<OrderListEntry[]>();
  useEffect(() => AnalyticsAdapter.registerScreenView('MeusPedidosScreen'));

  const refresh = async () => {
    setIsRefreshing(true);
    if (!(await onRefresh())) setOutdated(pedidos);
    setIsRefreshing(false);
  };
  const hasFailed = rest === 'failed';
  useReloadOnReconnect(hasFailed && pedidos.length === 0, onRefresh);
  const refreshControl = <RefreshControl refreshing={isRefreshing} onRefresh={refresh} />;

  const openOrder = (pedido: OrderListEntry) =>
    navigation.navigate(ORDERS_STACK_ROUTES.ORDER_DETAILS, orderScreenParams({ pedido }));

  // After a failure the person asks for the page: the list would send a request with every scroll event.
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    if (!hasFailed && isNearEnd(nativeEvent)) dispatch(getMorePedidos());
  };

  if (pedidos.length === 0) {
    const isAwaited = isLoading || (rest === 'more' && !isGuest);
    if (isAwaited && !isRefreshing) return <WaitingRows />;
    if (hasFailed && !isRefreshing) return <GeneralError buttonText="recarregar" onButtonPress={onRefresh} />;
    return (
      <ScrollView refreshControl={refreshControl} contentContainerStyle={styles.empty}>
        <EmptyState
          icon="receipt"
          iconColor="brand20"
          title="Seus pedidos aparecerão aqui"
          text="Faça seu primeiro pedido agora mesmo 😊"
        />
      </ScrollView>
    );
  }
  return (
    <RowWindow
      items={pedidos}
      rowHeight={ORDER_ROW_HEIGHT}
      renderItem={(pedido) => <PedidoItemLista pedido={pedido} onPress={openOrder} />}
      onScroll={onScroll}
      refreshControl={refreshControl}
      ListHeaderComponent={() =>
        outdated === pedidos && !isRefreshing ? <RefreshFailure onReload={refresh} style={styles.outdated} /> : null
      }
      ListFooterComponent={() => (
        <NextPage
          isLoading={isLoading && !isRefreshing}
          hasFailed={hasFailed}
          onReload={() => dispatch(getMorePedidos())}
        />
      )}
    />
  );
}

/** Less than a screen is left below: the next page is there before a fling reaches it. */
const isNearEnd = ({ contentOffset, contentSize, layoutMeasurement }: NativeScrollEvent) =>
  contentSize.height - contentOffset.y < 2 * layoutMeasurement.height;

const LINES = ['20%', '60%', '100%'] as const;

const WaitingRows = () => (
  <Shimmer style={styles.waiting}>
    {Array.from({ length: 7 }, (_, row) => (
      <View key={row} style={styles.waitingRow}>
        <Skeleton width={normalizeWidPx(80)} height={normalizeWidPx(80)} />
        <View style={styles.waitingLines}>
          {LINES.map((width) => (
            <Skeleton key={width} width={width} height={normalizeWidPx(14)} />
          ))}
        </View>
      </View>
    ))}
  </Shimmer>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  empty: { flexGrow: 1 },
  outdated: { marginHorizontal: PAGE_EDGE },
  waiting: { flex: 1, overflow: 'hidden' },
  waitingRow: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalizeWidPx(14),
    height: ORDER_ROW_HEIGHT,
    paddingHorizontal: normalizeWidPx(8),
  },
  waitingLines: { flex: 1, gap: normalizeWidPx(14) },
});
