import { useGetRefreshedUser } from '@/_features/basicData/useGetRefreshedUser';
import { useMissingBasicData } from '@/_features/basicData/useMissingBasicData';
import { useIsOpen, useSending } from '@/services/hooks';

type Registration = {
  /** Opens the card's form, once the server has all of the person's data. */
  openCardModalStack: () => void;
  /** Called when the check of the data has failed. Without it the person is asked for all of them then. */
  onCheckFailure?: (failure: unknown) => void;
  /** How a refresh of the person's record that fails is reported. */
  refreshReport?: Parameters<typeof useGetRefreshedUser>[0];
};

/** A card needs its owner's name, CPF and e-mail: what is missing is asked for first, in `requiredDataFormModal`. */
export function useRegisterCreditCards({ openCardModalStack, onCheckFailure, refreshReport }: Registration) {
  const { find, ask, sheet } = useMissingBasicData('cadastrar um cartão');
  const { getRefreshedUser } = useGetRefreshedUser(refreshReport);
  const isOpen = useIsOpen();
  const { isSending: isChecking, send } = useSending();

  const verify = async () => {
    try {
      const missing = await find(getRefreshedUser);
      if (missing) ask(missing);
      else if (isOpen()) openCardModalStack();
    } catch (failure) {
      if (onCheckFailure) onCheckFailure(failure);
      else ask('everything');
    }
  };
  const verifyRequiredDataToOpenCreditCardsModal = () => send(verify);

  return {
    verifyRequiredDataToOpenCreditCardsModal,
    isChecking,
    requiredDataFormModal: {
      ...sheet,
      onSuccess() {
        sheet.onCancel();
        verifyRequiredDataToOpenCreditCardsModal();
      },
    },
  };
}
