import { useState } from 'react';
import { textForPerson } from '@/services/errors';
import { useIsOpen } from '@/services/hooks';
import { useScreenNavigation } from '@/services/navigation';
import { LOGIN_STACK_ROUTES } from '@/services/navigation/routes';
import { useAppDispatch } from '@/store';
import { ensureVisitanteToken, setIsLoginToPurchaseModalVisible } from '@/store/actions/authActions';
import { CODE_UNDER_WAY, useGetPhoneCode } from '../queries/phoneCodes';

/**
 * Has a code sent to a number and opens the screen for it. The phone entry stays until the server has answered, also in
 * the dialog of a purchase. A person who goes back or closes it meanwhile stays where they are.
 */
export function useCodeRequest(isLoginToCompletePurchase: boolean) {
  const dispatch = useAppDispatch();
  const navigation = useScreenNavigation();
  const isOpen = useIsOpen();
  const [isWaitingForToken, setIsWaitingForToken] = useState(false);

  const openCodeScreen = (phoneNumber: string) => {
    const numeroCelular = phoneNumber.slice(2);
    if (isLoginToCompletePurchase) dispatch(setIsLoginToPurchaseModalVisible({ isVisible: false }));
    navigation.navigate(LOGIN_STACK_ROUTES.INSERT_PHONE_CODE, { numeroCelular, isLoginToCompletePurchase });
  };

  const { mutate, isPending, error, variables } = useGetPhoneCode({
    onSuccess: (_, { phoneNumber }) => openCodeScreen(phoneNumber),
  });

  const requestCode = async (digits: string) => {
    setIsWaitingForToken(true);
    const visitorToken = await dispatch(ensureVisitanteToken());
    setIsWaitingForToken(false);
    if (visitorToken && isOpen()) mutate({ phoneNumber: `55${digits}`, visitorToken });
  };

  return {
    requestCode,
    isRequesting: isWaitingForToken || isPending,
    failureText: error ? textForPerson(error) : '',
    /** Opens the screen for a code that an earlier request has sent: nothing else leads there. */
    typeEarlierCode:
      variables && error?.message === CODE_UNDER_WAY ? () => openCodeScreen(variables.phoneNumber) : undefined,
  };
}
