import { useEffect, useRef, useState } from 'react';
import { latestOnly } from '@/services/latest';
import { LOGIN_STACK_ROUTES } from '@/services/navigation/routes';
import { useAppDispatch } from '@/store';
import { ensureVisitanteToken } from '@/store/actions/authActions';
import { useGetPhoneCode, useLoginNavigation } from '../requests';

const requests = latestOnly();

/**
 * Has a code sent to a number and opens the screen for it. A purchase closes its dialog at once, so there the answer finds
 * the phone entry gone and opens the screen all the same; elsewhere a person who went back stays where they are.
 */
export function useCodeRequest(isLoginToCompletePurchase: boolean) {
  const dispatch = useAppDispatch();
  const navigation = useLoginNavigation();
  const request = useRef<{ isCurrent(): boolean }>(undefined);
  const [isWaitingForToken, setIsWaitingForToken] = useState(false);

  // Handed to the hook, the step belongs to the request; handed to its call, it would end with this component.
  const { mutate, isPending, error } = useGetPhoneCode({
    onSuccess(_, { phoneNumber }) {
      if (!request.current?.isCurrent()) return;
      const numeroCelular = phoneNumber.slice(2);
      navigation.navigate(LOGIN_STACK_ROUTES.INSERT_PHONE_CODE, { numeroCelular, isLoginToCompletePurchase });
    },
  });

  useEffect(() => {
    if (isLoginToCompletePurchase) return;
    return () => void requests.begin();
  }, [isLoginToCompletePurchase]);

  const requestCode = async (digits: string) => {
    request.current = requests.begin();
    setIsWaitingForToken(true);
    const visitorToken = await dispatch(ensureVisitanteToken());
    setIsWaitingForToken(false);
    if (visitorToken && request.current.isCurrent()) mutate({ phoneNumber: `55${digits}`, visitorToken });
  };

  return { requestCode, isRequesting: isWaitingForToken || isPending, error };
}
