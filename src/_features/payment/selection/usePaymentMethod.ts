import { useRef, useState } from 'react';
import { SIGLA_DINHEIRO, SIGLA_GOOGLE_PAY, SIGLA_NUPAY } from '@/config/constants';
import { paymentClient, USER_CANCELLATION } from '@/platform/payments';
import type { FundingSource, PaymentMethod, PaymentSelection, Reais } from '@/records';
import { useAppDispatch, useAppSelector } from '@/store';
import { eventFailureText, sendError } from '@/store/actions/errorActions';
import { showGeneralErrorModal } from '@/store/actions/noticeActions';

type UsePaymentMethod = {
  paymentMethod: PaymentMethod;
  paymentMethodPress: (selection: PaymentSelection) => void;
  /** The order is delivered, so that change can be brought along. */
  isDeliveryOptionActive?: boolean;
};

/** A way to pay is chosen at once, or after the question that it brings. */
export function usePaymentMethod({ paymentMethod, paymentMethodPress, isDeliveryOptionActive }: UsePaymentMethod) {
  const dispatch = useAppDispatch();
  const isNuPayAuthorized = useAppSelector(({ auth }) => auth.usuario?.isNuPayAuthorized);
  const [isNupayModalVisible, setIsNupayModalVisible] = useState(false);
  const [isNupayCreditOrDebModalVisible, setIsNupayCreditOrDebModalVisible] = useState(false);
  const [isMoneyChangeModalVisible, setIsMoneyChangeModalVisible] = useState(false);
  const isGooglePayOpen = useRef(false);

  const choose = (changeValue: Reais, fundingSource?: FundingSource) =>
    paymentMethodPress({ paymentMethod, changeValue, fundingSource });

  const handleGooglePay = async () => {
    if (isGooglePayOpen.current) return;
    isGooglePayOpen.current = true;
    try {
      const { nonce } = await paymentClient.googlePay();
      if (!nonce) throw new Error('Google Pay gave no token');
      paymentMethodPress({ paymentMethod: { ...paymentMethod, nonce }, changeValue: 0 });
    } catch (failure) {
      if ((failure as { code?: string }).code !== USER_CANCELLATION) {
        const event = 'use-payment-method.usePaymentMethod().handleGooglePay()';
        dispatch(sendError(eventFailureText(event, failure), 82));
        dispatch(showGeneralErrorModal('Um erro inesperado aconteceu. Por favor, tente novamente mais tarde.'));
      }
    }
    isGooglePayOpen.current = false;
  };

  const handlePaymentMethodPress = () => {
    const { sigla } = paymentMethod;
    if (sigla === SIGLA_NUPAY) (isNuPayAuthorized ? setIsNupayCreditOrDebModalVisible : setIsNupayModalVisible)(true);
    else if (sigla === SIGLA_DINHEIRO && isDeliveryOptionActive) setIsMoneyChangeModalVisible(true);
    else if (sigla === SIGLA_GOOGLE_PAY) handleGooglePay();
    else choose(0);
  };

  return {
    handlePaymentMethodPress,
    /** The answer to a question. */
    choose,
    isNupayModalVisible,
    setIsNupayModalVisible,
    isNupayCreditOrDebModalVisible,
    setIsNupayCreditOrDebModalVisible,
    isMoneyChangeModalVisible,
    setIsMoneyChangeModalVisible,
  };
}
