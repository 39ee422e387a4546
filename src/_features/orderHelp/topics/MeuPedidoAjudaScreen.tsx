import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { OptionButton, RefreshControl, Refusal, Text } from '@/_components';
import { ENUM_ORDER_STATUSES } from '@/catalogue/orders/orderStatus';
import { colors, normalizeWidPx, PAGE_EDGE } from '@/config/theme';
import { BackButton, NavigationBarComponent, StatusBarComponent } from '@/legacy-components';
import type { OrderStatus, Pedido } from '@/records';
import appEventBus, { TD_EVENTS } from '@/services/events';
import { useIsOpen } from '@/services/hooks';
import { latestOnly } from '@/services/latest';
import { useRouteParams, useScreenNavigation } from '@/services/navigation';
import { ORDERS_STACK_ROUTES, ROOT_ROUTES, Routes } from '@/services/navigation/routes';
import { Requests } from '@/services/requests';
import { useAppDispatch, useAppSelector } from '@/store';
import { failureText, sendError } from '@/store/actions/errorActions';
import { getAvailableTopicsByOrder } from './orderHelpTopics';
import { PedidoCard } from './PedidoCard';

/** Statuses in which an order needs no help any more. */
const CLOSES_HELP: OrderStatus[] = [
  ENUM_ORDER_STATUSES.CANCELADO,
  ENUM_ORDER_STATUSES.REJEITADO,
  ENUM_ORDER_STATUSES.PRONTO,
];

/** The help topics that fit the order's current status. */
export function MeuPedidoAjudaScreen() {
  const { pedido: given, updateOrder } = useRouteParams(ORDERS_STACK_ROUTES.ORDER_DETAILS_HELP);
  const navigation = useScreenNavigation();
  const { pedido, refusal, isRefreshing, getPedido } = useOrderToHelpWith(given);

  const leave = () => {
    navigation.goBack();
    updateOrder(pedido);
  };

  if (refusal) return <Refusal text={refusal} isReloading={isRefreshing} onReload={getPedido} />;
  return (
    <View style={styles.screen}>
      <StatusBarComponent />
      <NavigationBarComponent title="AJUDA" left={<BackButton onPress={leave} />} />
      <ScrollView
        contentContainerStyle={styles.content}
        refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={getPedido} />}
      >
        <PedidoCard pedido={pedido} additionalInformation />
        <View>
          <Text look="title" accessibilityRole="header" style={styles.title}>
            Como o Lumeco pode te ajudar?
          </Text>
          {getAvailableTopicsByOrder(pedido).map(({ text, topic }, index) => (
            <OptionButton
              key={topic.sigla}
              option={{ text }}
              isFirst={index === 0}
              onPress={() =>
                navigation.navigate(ROOT_ROUTES.FEEDBACK, {
                  screen: Routes.meuPedidoAjudaTopic,
                  params: { pedido, updateOrder, topic },
                })
              }
            />
          ))}
        </View>
      </ScrollView>
    </View>
  );
}

/** The order as it was handed over, and as the server has it after each pull and each push about it. */
function useOrderToHelpWith(given: Pedido) {
  const dispatch = useAppDispatch();
  const navigation = useScreenNavigation();
  const isOpen = useIsOpen();
  const usuarioId = useAppSelector(({ auth }) => auth.usuario?._id);
  const [requests] = useState(latestOnly);
  const [pedido, setPedido] = useState(given);
  const [refusal, setRefusal] = useState('');
  const [isRefreshing, setIsRefreshing] = useState(false);

  const getPedido = async () => {
    const request = requests.begin();
    const isWanted = () => request.isCurrent() && isOpen();
    setIsRefreshing(true);
    try {
      const bairro = pedido.entrega?.endereco?.bairro ?? '';
      const reply = await Requests.getPedidoByUsuarioContextAndCodigo(pedido.codigo, bairro);
      if (!isWanted()) return;
      if (reply && 'errors' in reply) {
        setRefusal(reply.errors?.join('\n') ?? '');
      } else {
        if (!reply?._id) throw new Error('An order should have an id');
        setRefusal('');
        setPedido(reply);
        if (CLOSES_HELP.includes(reply.status)) navigation.goBack();
      }
    } catch (error) {
      dispatch(sendError(`MeuPedidoAjudaScreen.getPedido(). ${failureText(error)} }`, 37));
    }
    if (isWanted()) setIsRefreshing(false);
  };

  const updateFromNotificacao = useEffectEvent((event: { codigo: string }) => {
    try {
      if (event.codigo === pedido.codigo) getPedido();
    } catch (error) {
      const about = JSON.stringify({ usuarioId, pedido: event });
      dispatch(sendError(`MeuPedidoAjudaScreen.updateFromNotificacao(). ${failureText(error)} \n ${about}`, 35));
    }
  });
  useEffect(() => {
    const subscription = appEventBus.addListener(TD_EVENTS.PEDIDO_STATUS_CHANGED, (event) =>
      updateFromNotificacao(event),
    );
    return () => subscription.remove();
  }, []);

  return { pedido, refusal, isRefreshing, getPedido };
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  content: { gap: normalizeWidPx(24), padding: PAGE_EDGE },
  title: { marginBottom: normalizeWidPx(12) },
});
