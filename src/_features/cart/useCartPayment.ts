import { useState } from 'react';
import type { ChosenPaymentMethod, PaymentSelection } from '@/records';
import { useAppDispatch } from '@/store';
import { keepPaymentOfCart } from '@/store/actions/cartActions';
import { registerPaymentInfo } from './analytics';
import { allowsCashback, type CashbackChoice } from './benefits';
import type { CartOrder } from './order';

/** How the person wants to pay, kept with this very cart. */
export function useCartPayment(
  order: CartOrder | undefined,
  hasCoupon: boolean,
  onCashbackChoice: (choice: CashbackChoice) => void,
) {
  const dispatch = useAppDispatch();
  const [isPickerOpen, setIsPickerOpen] = useState(false);
  const [isPixOnlyTold, setIsPixOnlyTold] = useState(false);

  const keep = (chosenFormOfPayment: ChosenPaymentMethod, changeValue?: number) => {
    if (order) dispatch(keepPaymentOfCart(order.cart._id, { chosenFormOfPayment, changeValue }));
  };

  return {
    isPickerOpen,
    choosePayment: () => setIsPickerOpen(true),
    closePicker: () => setIsPickerOpen(false),
    forgetPayment: () => keep({}, 0),
    selectPayment({ paymentMethod, changeValue, fundingSource }: PaymentSelection) {
      setIsPickerOpen(false);
      if (!order) return;
      const chosen = { ...paymentMethod, fundingSource };
      keep(chosen, changeValue);
      dispatch(registerPaymentInfo(order, chosen));
      const { isOffered, earned, choice } = order.cashback;
      const isLost = allowsCashback(order.payment) && !allowsCashback(chosen);
      if (isLost && isOffered && (earned || choice)) {
        onCashbackChoice('');
        // Beside a coupon nothing is lost: an order takes only one of the two.
        if (!hasCoupon) setIsPixOnlyTold(true);
      }
    },
    /** Shown when the chosen way to pay has taken the cashback away. */
    pixOnlyNotice: { visible: isPixOnlyTold, onClose: () => setIsPixOnlyTold(false) },
  };
}
