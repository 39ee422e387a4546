import { useEffect, useRef, useState } from 'react';
import type { Id } from '@/records';
import { textForPerson } from '@/services/errors';
import { useInterval } from '@/services/hooks';
import { useAppDispatch } from '@/store';
import { ensureVisitanteToken } from '@/store/actions/authActions';
import { CODE_UNDER_WAY, useGetPhoneCode, useGetResendUpdateNumberCode } from '../queries/phoneCodes';

const SECONDS_TO_WAIT = 15;
/** Milliseconds in which the answer can be read before the countdown takes its place. */
const TIME_TO_READ = 4000;

/** The countdown, and the code that is sent again after it, for a sign-in or a change of number. */
export function useResendCode(phoneNumber: string, changingUserId: Id | undefined) {
  const dispatch = useAppDispatch();
  const { createSetInterval, clearSetInterval } = useInterval();
  const restart = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [secondsLeft, setSecondsLeft] = useState(SECONDS_TO_WAIT);
  /** From the press until the countdown starts again. */
  const [wasAsked, setWasAsked] = useState(false);
  const [isCodeSent, setIsCodeSent] = useState(false);
  const [resendError, setResendError] = useState('');

  const startCountDown = () => {
    setSecondsLeft(SECONDS_TO_WAIT);
    setWasAsked(false);
    setIsCodeSent(false);
    createSetInterval(() => setSecondsLeft((seconds) => seconds - 1), 1000);
  };

  useEffect(() => {
    startCountDown();
    return () => clearTimeout(restart.current);
  }, []);

  useEffect(() => {
    if (secondsLeft < 1) clearSetInterval();
  }, [secondsLeft]);

  // Handed over with each request, so that an answer to a closed screen starts no countdown.
  const outcome = {
    onSuccess: () => setIsCodeSent(true),
    onError(failure: Error) {
      setIsCodeSent(failure.message === CODE_UNDER_WAY);
      setResendError(
        phoneNumber.startsWith('0')
          ? 'Número inválido. Retire o 0 (zero) do início.'
          : textForPerson(failure) || 'Número de telefone inválido',
      );
    },
    onSettled() {
      restart.current = setTimeout(startCountDown, TIME_TO_READ);
    },
  };
  const signInCode = useGetPhoneCode();
  const numberChangeCode = useGetResendUpdateNumberCode();

  const requestReenviarCodigo = async () => {
    setWasAsked(true);
    setResendError('');
    const request = { phoneNumber: `55${phoneNumber}` };
    if (changingUserId) {
      numberChangeCode.mutate({ ...request, userId: changingUserId }, outcome);
      return;
    }
    const visitorToken = await dispatch(ensureVisitanteToken());
    if (visitorToken) signInCode.mutate({ ...request, visitorToken }, outcome);
    else setWasAsked(false);
  };

  return {
    secondsLeft,
    wasAsked,
    isCodeSent,
    resendError,
    isResending: signInCode.isPending || numberChangeCode.isPending,
    requestReenviarCodigo,
    clearResendError: () => setResendError(''),
  };
}
