import { useEffect } from 'react';
import { PageWrapper } from '@/_components';
import { useScreenNavigation } from '@/services/navigation';
import { ORDERS_STACK_ROUTES } from '@/services/navigation/routes';
import { useAppSelector } from '@/store';
import { selectSignedInUsuario } from '@/store/selectors';
import { useGetLastOrderOngoing } from '../queries/lastOrderOngoing';

/** Leads on to the order that is on its way, or to the list when there is none. */
export function LastOrderOngoingScreen() {
  const navigation = useScreenNavigation();
  const isGuest = useAppSelector((state) => selectSignedInUsuario(state) === null);
  const { data: pedido, isFetching } = useGetLastOrderOngoing({ enabled: !isGuest });

  useEffect(() => {
    if (isFetching) return;
    // Returns to the screen that may lie beneath: another one above it would only be in the way of going back.
    if (pedido) navigation.popTo(ORDERS_STACK_ROUTES.ORDER_DETAILS, { pedido });
    else navigation.popTo(ORDERS_STACK_ROUTES.ORDERS_LIST);
  }, [isFetching, pedido]);

  return <PageWrapper loading barTitle="Meus Pedidos" capitalizeBarTitle={false} chevronDirection="left" />;
}
