import { useState } from 'react';
import { DialogWarning } from '@/_components';
import { OrderNeedsChangesSVG } from '@/_components/svg';
import type { Pedido } from '@/records';
import { openOrderSuggestions, rootNestedNavigateToOrder } from '@/services/navigation';
import { useAppDispatch } from '@/store';
import { setOrderWithSuggestions } from '@/store/actions/noticeActions';

type OrderModalItensToExchangeProps = {
  /** On other screens than the order's own only its code is known. */
  order: Pedido | Pick<Pedido, 'codigo' | 'isSuggestionAvailableToUser'>;
  /** The order itself is on show, and its proposals are one step away. */
  comesFromMyOrderScreen?: boolean;
  /** Hides the notice without closing it. */
  isDisabled?: boolean;
};

/** The place lacks something of the order and proposes what to send instead. */
export function OrderModalItensToExchange({
  order,
  comesFromMyOrderScreen = false,
  isDisabled = false,
}: OrderModalItensToExchangeProps) {
  const dispatch = useAppDispatch();
  const { codigo, isSuggestionAvailableToUser } = order;
  // Once shown it waits for the person, whatever becomes of the proposals; once closed it does not come back.
  const [isShown, setIsShown] = useState(false);
  const [isClosed, setIsClosed] = useState(false);
  if (isSuggestionAvailableToUser && !isShown) setIsShown(true);
  const isConfirmed = 'hasUserConfirmedSuggestion' in order && order.hasUserConfirmedSuggestion;

  const close = () => {
    setIsClosed(true);
    if (!comesFromMyOrderScreen) dispatch(setOrderWithSuggestions({ isModalVisible: false }));
  };
  const goOn = () => {
    close();
    if (comesFromMyOrderScreen) openOrderSuggestions({ order: order as Pedido });
    else rootNestedNavigateToOrder({ pedido: order });
  };

  return (
    <DialogWarning
      visible={isShown && !isClosed && !isDisabled && !isConfirmed}
      handleClose={close}
      svg={<OrderNeedsChangesSVG />}
      title={`Ei, o pedido ${codigo} precisa ser alterado!`}
      titleColor="purple"
      description="Algum item do seu pedido está em falta e temos algumas opções pra você substituir. Caso não escolha, o item em falta será cancelado e o valor não será cobrado."
      primaryButton={{ textOne: comesFromMyOrderScreen ? 'ver sugestões' : 'ver pedido', onPress: goOn }}
    />
  );
}
