import { useRef, useState } from 'react';
import { useFingerprint } from '@/_features/cart/finalizing/useFingerprint';
import { showReplacementsConfirmed } from '@/_features/orders/queries/order';
import { ENUM_ORDER_STATUSES } from '@/catalogue/orders/orderStatus';
import { SIGLA_DINHEIRO, SIGLA_GATEWAY, SIGLA_GOOGLE_PAY } from '@/config/constants';
import { paymentClient } from '@/platform/payments';
import type { Pedido, ProductSuggestion, Reais } from '@/records';
import { mayStillBeDone, whileSignedIn } from '@/services/http/client';
import { pause } from '@/services/inTime';
import { openOrderAboveList, useScreenNavigation } from '@/services/navigation';
import { useAppDispatch } from '@/store';
import { sendError } from '@/store/actions/errorActions';
import { showGeneralErrorModal } from '@/store/actions/noticeActions';
import {
  makeConfirmReplacementsPayload,
  type ProductsReplacements,
  validateIfOrderSuggestionsHasProductNotSelected,
} from '../replacementChoices';
import { usePutConfirmOrderSuggestionsReplacements } from './usePutConfirmOrderSuggestionsReplacements';

export type ConfirmationProps = {
  order: Pedido & { differencePaid: Reais; totalPrice: Reais };
  productsReplacements: ProductsReplacements;
  productsWithSuggestions: ProductSuggestion[];
  subtotal: Reais;
  /** Called when the choices are being sent: from here on the outcome leads to the order. */
  onConfirm: () => void;
};

type Run = {
  shouldValidateProductsNotSelected?: boolean;
  shouldValidateDiffPayment?: boolean;
  /** 0: no change is needed. */
  changeValue?: Reais;
  nonce?: string;
};

type Question = 'pendingItems' | 'difference' | 'change' | 'failure';

const RESULT_AFTER = 1200;

export const FAILED = {
  title: 'O seu pedido não pôde ser finalizado.',
  description: 'Os itens alterados foram cancelados.',
};
/** The server may still be at work on the choices, and on their payment. */
const IN_DOUBT = {
  title: 'O seu pedido foi alterado?',
  description: 'Ainda não sabemos. Veja como ele ficou antes de escolher de novo.',
};
const CHANGED_BEFORE = {
  title: 'O seu pedido já tinha sido alterado.',
  description: 'As escolhas feitas agora não valeram. Veja como ele ficou.',
};

/**
 * Asks what is still needed before the choices are sent, one question after the other. `isUnderWay` holds until the
 * person has read the outcome: if they left before, they would miss a failure.
 */
export function useOrderSuggestionsConfirmReplacements({
  order,
  productsReplacements,
  productsWithSuggestions,
  subtotal,
  onConfirm,
}: ConfirmationProps) {
  const { formaPagamento, creditCardId, differencePaid } = order;
  const dispatch = useAppDispatch();
  const navigation = useScreenNavigation();
  const [question, setQuestion] = useState<Question>();
  const [failure, setFailure] = useState(FAILED);
  const [isUnderWay, setIsUnderWay] = useState(false);
  const isSent = useRef(false);
  const isGooglePayOpen = useRef(false);
  const { fingerprint, isPreparing } = useFingerprint(formaPagamento === SIGLA_GATEWAY);
  const { putConfirmOrderSuggestionsReplacements } = usePutConfirmOrderSuggestionsReplacements();
  const { productsNotSelected } = validateIfOrderSuggestionsHasProductNotSelected({
    productsWithSuggestions,
    productsReplacements,
  });

  const payWithGoogle = async () => {
    if (isGooglePayOpen.current) return;
    isGooglePayOpen.current = true;
    // A person who closes the sheet can press the button again.
    const answer = await whileSignedIn(paymentClient.googlePay().catch(() => undefined));
    isGooglePayOpen.current = false;
    // The time to choose may have run out meanwhile.
    if (answer?.nonce && navigation.isFocused()) handleConfirmReplacements({ nonce: answer.nonce });
  };

  const handleConfirmReplacements = (run: Run) => {
    setQuestion(undefined);
    const { shouldValidateProductsNotSelected, shouldValidateDiffPayment, changeValue, nonce } = run;
    if (shouldValidateProductsNotSelected && productsNotSelected.length > 0) setQuestion('pendingItems');
    else if (shouldValidateDiffPayment && differencePaid > 0) setQuestion('difference');
    else if (formaPagamento === SIGLA_DINHEIRO && changeValue === undefined && subtotal !== 0) setQuestion('change');
    else if (formaPagamento === SIGLA_GOOGLE_PAY && differencePaid > 0 && !nonce) payWithGoogle();
    else send({ changeValue, nonce });
  };

  const send = async ({ changeValue, nonce }: Pick<Run, 'changeValue' | 'nonce'>) => {
    if (isSent.current) return;
    isSent.current = true;
    const tellFailure = (text: typeof FAILED) => {
      setIsUnderWay(false);
      if (navigation.isFocused()) {
        setFailure(text);
        setQuestion('failure');
        return;
      }
      // A tapped push has led away meanwhile: a dialog of this screen would be seen by nobody.
      openOrderAboveList({ pedido: order, refreshScreen: true });
      dispatch(showGeneralErrorModal(text.description, text.title));
    };
    setIsUnderWay(true);
    onConfirm();
    const payment = {
      nonce,
      changeValue,
      fingerprintHash: fingerprint,
      paymentMethod: formaPagamento,
      creditCardId,
    };
    try {
      const payload = makeConfirmReplacementsPayload({ order, productsReplacements, payment });
      const { order: confirmed, isAsChosen } = await putConfirmOrderSuggestionsReplacements({ order, payload });
      await showReplacementsConfirmed(order.codigo);
      await whileSignedIn(pause(RESULT_AFTER));
      if (!isAsChosen) {
        tellFailure(CHANGED_BEFORE);
        return;
      }
      const orderReplacementsMadeSuccessfully = confirmed.status !== ENUM_ORDER_STATUSES.CANCELADO;
      navigation.whenOnShow(() =>
        openOrderAboveList({ pedido: order, refreshScreen: true, orderReplacementsMadeSuccessfully }),
      );
    } catch (error) {
      const event = 'use-order-confirm-exchanges.handleConfirmReplacements()';
      dispatch(sendError(`event: ${event} \n error: ${error}`, 74));
      await whileSignedIn(pause(RESULT_AFTER));
      tellFailure(mayStillBeDone(error) ? IN_DOUBT : FAILED);
    }
  };

  return {
    question,
    failure,
    closeQuestion: () => setQuestion(undefined),
    productsNotSelected,
    handleConfirmReplacements,
    handleCloseReplacementsConfirmationErrorModal() {
      setQuestion(undefined);
      openOrderAboveList({ pedido: order, refreshScreen: true });
    },
    isUnderWay,
    isPreparing,
  };
}
