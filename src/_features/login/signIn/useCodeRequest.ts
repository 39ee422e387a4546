import { isAxiosError } from 'axios';
import { useEffect, useRef, useState } from 'react';
import { latestOnly } from '@/services/latest';
import { LOGIN_STACK_ROUTES } from '@/services/navigation/routes';
import { useAppDispatch } from '@/store';
import { ensureVisitanteToken } from '@/store/actions/authActions';
import { showGeneralErrorModal } from '@/store/actions/noticeActions';
import { CODE_UNDER_WAY, codeFailureText, useGetPhoneCode } from '../queries/phoneCodes';
import { useLoginNavigation } from '../useLoginNavigation';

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

  const openCodeScreen = (phoneNumber: string) => {
    const numeroCelular = phoneNumber.slice(2);
    navigation.navigate(LOGIN_STACK_ROUTES.INSERT_PHONE_CODE, { numeroCelular, isLoginToCompletePurchase });
  };

  // Handed to the hook, the steps belong to the request; handed to its call, they would end with this component.
  const { mutate, isPending, error, variables } = useGetPhoneCode({
    onSuccess(_, { phoneNumber }) {
      if (request.current?.isCurrent()) openCodeScreen(phoneNumber);
    },
    onError(failure, { phoneNumber }) {
      if (!isLoginToCompletePurchase || !request.current?.isCurrent()) return;
      const hasNotice = isAxiosError(failure) && !failure.response;
      if (failure.message === CODE_UNDER_WAY) openCodeScreen(phoneNumber);
      else if (!hasNotice) dispatch(showGeneralErrorModal(codeFailureText(failure)));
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

  return {
    requestCode,
    isRequesting: isWaitingForToken || isPending,
    failureText: error ? codeFailureText(error) : '',
    /** Where an earlier request has sent the code already: the way on, else nobody could type it. */
    typeEarlierCode:
      variables && error?.message === CODE_UNDER_WAY ? () => openCodeScreen(variables.phoneNumber) : undefined,
  };
}
