import { useEffect, useState } from 'react';
import { keyboard } from '@/platform/keyboard';
import type { ApiResponse } from '@/records';
import { useIsOpen, useSending } from '@/services/hooks';
import { useRouteParams, useScreenNavigation } from '@/services/navigation';
import { Routes } from '@/services/navigation/routes';
import { Requests } from '@/services/requests';
import { useAppDispatch } from '@/store';
import { eventFailureText, sendError } from '@/store/actions/errorActions';
import { showGeneralErrorModal } from '@/store/actions/noticeActions';
import type { Outcome } from './ResultPage';
import { centsOf } from './typedAmount';

const ATTEMPTS = 2;
const RESULT_STAYS = 5000;

/** The server explains a charge that the bank would not confirm. For other failures there is no text. */
function failureTextOf(failure: unknown): string {
  const { status, data } = (failure as { response?: { status: number; data?: Partial<ApiResponse> } }).response ?? {};
  const text = status === 422 ? data?.message || data?.errors?.join('. ') : undefined;
  return text || 'Tente novamente mais tarde';
}

/** Compares the amount with the charge, twice at most, and then leads back to where the card was asked for. */
export function useTestCharge() {
  const { cvv, truncatedCard, isFinalizacaoPagamento, getCartoesDoUsuario } = useRouteParams(
    Routes.validateCardRegistration,
  );
  const dispatch = useAppDispatch();
  const navigation = useScreenNavigation();
  const isOpen = useIsOpen();
  const { isSending, send } = useSending();
  const [refusals, setRefusals] = useState(0);
  const [outcome, setOutcome] = useState<Outcome>();

  const validate = async (amount: string) => {
    keyboard.dismiss();
    try {
      const { r } = await Requests.validateCard(cvv, truncatedCard, centsOf(amount));
      if (r) setOutcome('success');
      else setRefusals((before) => before + 1);
    } catch (failure) {
      dispatch(sendError(eventFailureText('ValidateCardRegistration.submitCardValidation()', failure), 70));
      if (isOpen()) dispatch(showGeneralErrorModal(failureTextOf(failure)));
    }
  };

  const leave = () => {
    const isConfirmed = outcome === 'success';
    if (!isFinalizacaoPagamento) navigation.navigate(Routes.ModalMeusCartoes, { shouldUpdateCreditCardList: true });
    else if (!isConfirmed) navigation.returnTo(Routes.carrinhoLista);
    if (isConfirmed) getCartoesDoUsuario?.();
  };

  useEffect(() => {
    if (!outcome) return;
    const timer = setTimeout(() => navigation.whenOnShow(leave), RESULT_STAYS);
    return () => clearTimeout(timer);
  }, [outcome]);

  return {
    submit: (amount: string) => send(() => validate(amount)),
    isSending,
    wasRefused: refusals > 0,
    isLimitReached: refusals >= ATTEMPTS && !outcome,
    fail: () => setOutcome('failure'),
    outcome,
  };
}
