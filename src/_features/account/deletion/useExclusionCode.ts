import { useEffect, useState } from 'react';
import { useInterval, useSending } from '@/services/hooks';
import { Requests } from '@/services/requests';
import { useAppDispatch } from '@/store';
import { sendError } from '@/store/actions/errorActions';

const SECONDS_TO_WAIT = 15;
/** "Código reenviado!" stands this long before the countdown takes its place. */
const COUNTDOWN_AFTER_RESEND = 5;

/** Has the code sent when the screen opens, and again after a countdown. */
export function useExclusionCode(celular: string) {
  const dispatch = useAppDispatch();
  const { createSetInterval, clearSetInterval } = useInterval();
  const [secondsToResend, setSecondsToResend] = useState(SECONDS_TO_WAIT);
  const [wasResent, setWasResent] = useState(false);
  const [failureText, setFailureText] = useState('');
  const { isSending: isResending, send } = useSending();

  const startCountdown = () => {
    setSecondsToResend(SECONDS_TO_WAIT);
    createSetInterval(() => setSecondsToResend((seconds) => seconds - 1), 1000);
  };

  /** Tells whether the server has sent the code. */
  const sendSMSExclusionCodeToUser = async (): Promise<boolean> => {
    let problem: string;
    let reason = '';
    try {
      const { r, errors } = await Requests.sendSMSExclusionCodeToUser(celular);
      if (r) {
        setFailureText('');
        return true;
      }
      reason = errors?.join('\n') ?? '';
      problem = errors?.join('. ') ?? '';
    } catch (failure) {
      problem = (failure as Error).message;
    }
    setFailureText(reason || 'Por favor, tente novamente.');
    const event = 'event: "DeleteAccountCodeSmsScreen.sendSMSExclusionCodeToUser()" ';
    dispatch(sendError(`${event}\nmessage: ${problem}`, 66));
    return false;
  };

  useEffect(() => {
    sendSMSExclusionCodeToUser();
    startCountdown();
  }, []);

  useEffect(() => {
    if (secondsToResend < 1) clearSetInterval();
  }, [secondsToResend]);

  const handleResendCodePress = () =>
    send(async () => {
      setWasResent(await sendSMSExclusionCodeToUser());
      startCountdown();
    });

  return {
    secondsToResend,
    isResending,
    /** What the person reads when the latest code could not be sent. */
    failureText,
    isResendConfirmed: wasResent && secondsToResend > COUNTDOWN_AFTER_RESEND,
    handleResendCodePress,
  };
}
