import { OrderModalItensToExchange } from '@/_features/orders/notices/OrderModalItensToExchange';
import { useAppSelector } from '@/store';

/** The place proposes other products for those that it lacks, while the person is somewhere else in the app. */
export function OrderSuggestionsNotice() {
  const { orderCode, isModalVisible } = useAppSelector(({ notification }) => notification.orderWithSuggestions);
  return <OrderModalItensToExchange order={{ codigo: orderCode, isSuggestionAvailableToUser: isModalVisible }} />;
}
