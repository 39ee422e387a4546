import { useState } from 'react';
import { DialogWarning } from '@/_components';
import { ENUM_ORDER_STATUSES } from '@/catalogue/orders/orderStatus';
import { dayjs } from '@/config/dates';
import { colors } from '@/config/theme';
import type { Pedido } from '@/records';
import { useSending } from '@/services/hooks';
import { mayStillBeDone } from '@/services/http/client';
import { sendOnce } from '@/services/http/lostReply';
import { serverNow } from '@/services/http/serverTime';
import { Requests } from '@/services/requests';
import { useAppDispatch } from '@/store';
import { eventFailureText, sendError } from '@/store/actions/errorActions';
import { showGeneralErrorModal } from '@/store/actions/noticeActions';
import { fetchCountPedidosCorrentes } from '@/store/actions/orderActions';
import type { OrderActionProps } from '../../orderOnShow';
import { OrderCardCta } from '../OrderCardCta';
import { OrderCardQuestion } from './OrderCardQuestion';

const MINUTES_FOR_THE_PLACE = 10;

const canUserCancelOrder = ({ status, createdAt }: Pick<Pedido, 'status' | 'createdAt'>, now: number): boolean =>
  status === ENUM_ORDER_STATUSES.AGUARDANDO_APROVACAO && dayjs(now).diff(createdAt, 'minute') >= MINUTES_FOR_THE_PLACE;

function usePostCancelOrder({ order, refreshScreen }: Pick<OrderActionProps, 'order' | 'refreshScreen'>) {
  const dispatch = useAppDispatch();
  const { isSending: isCancelOrderLoading, send } = useSending();
  const cancelOrder = () =>
    send(async () => {
      // The place may have answered while the question was open.
      if (!canUserCancelOrder(order, serverNow())) return void (await refreshScreen());
      try {
        const { r, errors } = await sendOnce(
          () => Requests.cancelarPedido(order._id),
          async () => (await refreshScreen())?.canceladoUsuario,
          mayStillBeDone,
        );
        if (r) await refreshScreen();
        else dispatch(showGeneralErrorModal(errors?.join('\n')));
      } catch (failure) {
        dispatch(showGeneralErrorModal('Um erro inesperado ocorreu, por favor, tente novamente mais tarde.'));
        const event = 'post-cancel-order.usePostCancelOrder.postCancelOrder()';
        dispatch(sendError(eventFailureText(event, failure), 73));
      }
      dispatch(fetchCountPedidosCorrentes());
    });
  return { cancelOrder, isCancelOrderLoading };
}

const CANCEL = 'Cancelar o pedido';
const RULE = 'Sim, caso seu pedido fique mais de 10 minutos pendente você pode cancelar.';

export function OrderCardCancelOrder({ order, refreshScreen, now }: OrderActionProps) {
  const { cancelOrder, isCancelOrderLoading } = usePostCancelOrder({ order, refreshScreen });
  const [isExplained, setIsExplained] = useState(false);
  const close = () => setIsExplained(false);
  if (canUserCancelOrder(order, now) || isCancelOrderLoading) {
    return (
      <OrderCardQuestion
        label={CANCEL}
        style={{ color: colors.defaultGray70 }}
        title="Tem certeza que deseja cancelar o pedido?"
        description={RULE}
        onConfirm={cancelOrder}
        loading={isCancelOrderLoading}
      />
    );
  }
  return (
    <>
      <OrderCardCta
        separator
        style={{ color: colors.defaultGray70, opacity: 0.5 }}
        onPress={() => setIsExplained(true)}
      >
        {CANCEL}
      </OrderCardCta>
      <DialogWarning
        visible={isExplained}
        handleClose={close}
        title="Posso cancelar o pedido?"
        description={RULE}
        primaryButton={{ textOne: 'entendi', onPress: close }}
      />
    </>
  );
}
