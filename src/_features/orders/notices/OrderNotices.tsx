import { type ComponentProps, createContext, use, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { DialogWarning } from '@/_components';
import { ErrorCartSVG, OrderExchangesMadeSVG, OrderExchangeTimeEndedSVG, ProductsCanceledSVG } from '@/_components/svg';
import { ENUM_ORDER_STATUSES } from '@/catalogue/orders/orderStatus';
import { dayjs } from '@/config/dates';
import { normalizeWidPx, tipografy } from '@/config/theme';
import type { Id, Pedido } from '@/records';
import { useRouteParams } from '@/services/navigation';
import { ORDERS_STACK_ROUTES } from '@/services/navigation/routes';
import { LocalStorageAdapter } from '@/services/storage';
import type { OrderActionProps } from '../orderOnShow';
import { usePutOrderHints } from '../queries/orderHints';
import { OrderModalItensToExchange } from './OrderModalItensToExchange';

const HOURS_TO_TELL = 24;

const AreHeld = createContext(false);

type OrderNoticesProps = OrderActionProps & {
  /** Hides the notices while something else is being asked. They stay in the tree, since they know what was read. */
  isHeld: boolean;
};

/** What happened to an order whose products ran short. */
export function OrderNotices({ order, refreshScreen, now, isHeld }: OrderNoticesProps) {
  const isCancelledInPicking = Boolean(order.separateOrderId) && order.status === ENUM_ORDER_STATUSES.CANCELADO;
  const isRecent = dayjs(now).diff(order.createdAt, 'hour') < HOURS_TO_TELL;
  return (
    <AreHeld value={isHeld}>
      <OrderModalItensToExchange order={order} comesFromMyOrderScreen isDisabled={isHeld} />
      <OrderModalExchangesMade order={order} />
      <OrderModalExchangeTimeEnded order={order} refreshScreen={refreshScreen} />
      <OrderModalItensPendingExchange order={order} />
      {!isCancelledInPicking && <OrderModalItensLacking order={order} />}
      {isCancelledInPicking && isRecent && order.produtos?.length === 0 && (
        <CanceledSeparatorOrderModal orderId={order._id} />
      )}
    </AreHeld>
  );
}

const Notice = ({ visible, ...dialog }: ComponentProps<typeof DialogWarning>) => (
  <DialogWarning visible={!use(AreHeld) && visible} titleColor="purple" {...dialog} />
);

/** Open from the moment that there is something to tell until the person has closed it, for as long as the screen lives. */
function useToldOnce(isToBeTold: boolean | undefined) {
  const [isOpen, setIsOpen] = useState(false);
  const [isDismissed, setIsDismissed] = useState(false);
  if (isToBeTold && !isOpen) setIsOpen(true);
  return { visible: isOpen && !isDismissed, dismiss: () => setIsDismissed(true) };
}

type OrderFields<Name extends keyof Pedido> = { order: Pick<Pedido, Name> };

function OrderModalExchangesMade({ order }: OrderFields<'codigo' | 'isProductReplacementFeatureFeedbackAvailable'>) {
  const { orderReplacementsMadeSuccessfully } = useRouteParams(ORDERS_STACK_ROUTES.ORDER_DETAILS);
  const { visible, dismiss } = useToldOnce(orderReplacementsMadeSuccessfully);
  return (
    <Notice
      visible={visible && !order.isProductReplacementFeatureFeedbackAvailable}
      handleClose={dismiss}
      svg={<OrderExchangesMadeSVG />}
      title={`Seu pedido ${order.codigo} foi alterado com sucesso`}
      primaryButton={{ textOne: 'entendi', onPress: dismiss }}
    />
  );
}

function OrderModalExchangeTimeEnded({
  order,
  refreshScreen,
}: OrderFields<'codigo'> & Pick<OrderActionProps, 'refreshScreen'>) {
  const { orderTimerToConfirmReplacementsEnded } = useRouteParams(ORDERS_STACK_ROUTES.ORDER_DETAILS);
  const { visible, dismiss } = useToldOnce(orderTimerToConfirmReplacementsEnded);
  const close = () => {
    refreshScreen();
    dismiss();
  };
  return (
    <Notice
      visible={visible}
      handleClose={close}
      svg={<OrderExchangeTimeEndedSVG />}
      title={`Ops, o tempo para alterações do seu pedido ${order.codigo} acabou`}
      description="Os itens em falta foram removidos e não serão cobrados"
      primaryButton={{ textOne: 'ver pedido', onPress: close }}
    />
  );
}

function OrderModalItensPendingExchange({ order }: OrderFields<'orderNeedsChanges'>) {
  const { visible, dismiss } = useToldOnce(order.orderNeedsChanges);
  return (
    <Notice
      visible={visible}
      handleClose={dismiss}
      title="Psiu, você tem itens pendentes de alteração"
      description="Em 10 minutos se encerra o tempo para troca dos itens que estão em falta. Caso não haja troca, o item será cancelado e o valor estornado."
      primaryButton={{ textOne: 'continuar as alterações', onPress: dismiss, style: styles.aboveOutlined }}
      secondaryButton={{ textOne: 'sair desta página', colorScheme: 'white', onPress: dismiss }}
    />
  );
}

function OrderModalItensLacking({
  order,
}: OrderFields<'_id' | 'hasProductCanceled' | 'isSuggestionAvailableToUser' | 'hints'>) {
  const { orderReplacementsMadeSuccessfully } = useRouteParams(ORDERS_STACK_ROUTES.ORDER_DETAILS);
  const { putOrderHints } = usePutOrderHints();
  const { hasProductCanceled = false, isSuggestionAvailableToUser, hints } = order;
  const [isOpen, setIsOpen] = useState(false);
  useEffect(() => {
    if (hasProductCanceled) setIsOpen(true);
  }, [hasProductCanceled]);
  // The notices about proposals and choices say more than this one.
  const isHeldBack =
    hints?.wasOrderItensLackingModalSeen || isSuggestionAvailableToUser || orderReplacementsMadeSuccessfully;
  const acknowledge = () => {
    putOrderHints(order._id, { wasOrderItensLackingModalSeen: true });
    setIsOpen(false);
  };
  return (
    <Notice
      visible={isOpen && !isHeldBack}
      handleClose={() => setIsOpen(false)}
      svg={<ProductsCanceledSVG />}
      title="Ops, algum item do seu pedido está em falta"
      description="Mas relaxa, o item em falta será cancelado e o valor não será cobrado."
      primaryButton={{ textOne: 'entendi', onPress: acknowledge }}
    />
  );
}

const phone = new LocalStorageAdapter();
const ALREADY_SHOWN = 'IS_CANCELED_ORDER_MODAL_ALREADY_SHOWED_';

/** Told once on this phone. */
function CanceledSeparatorOrderModal({ orderId }: { orderId: Id }) {
  const [isVisible, setIsVisible] = useState(false);
  useEffect(() => {
    const validateIfIsAlreadySeen = async () => {
      const stored = await phone.getItem(ALREADY_SHOWN + orderId).catch(() => null);
      setIsVisible(stored === null || stored === 'false');
    };
    validateIfIsAlreadySeen();
  }, [orderId]);
  const close = () => {
    phone.setItem(ALREADY_SHOWN + orderId, JSON.stringify(true)).catch(() => {});
    setIsVisible(false);
  };
  return (
    <Notice
      visible={isVisible}
      handleClose={close}
      svg={<ErrorCartSVG />}
      title="Poxa! Seu pedido foi cancelado!"
      titleStyle={{ fontSize: tipografy.sizeTitle02 }}
      description="Sentimos muito, todos os itens do seu pedido estão em falta, então o pedido foi cancelado. Caso você já tenha pago, o valor será estornado."
      primaryButton={{ textOne: 'entendi', onPress: close }}
    />
  );
}

const styles = StyleSheet.create({ aboveOutlined: { marginBottom: normalizeWidPx(12) } });
