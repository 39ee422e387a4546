import { useState } from 'react';
import { ActionSheet } from '@/_components';
import type { CreditCard, Id } from '@/records';
import { useSending } from '@/services/hooks';
import { ModalEditCreditCard } from './ModalEditCreditCard';

/** The card whose options are open, and what was chosen for it. */
export function useCreditCardActionSheet(deleteCreditCard: (cardId: Id) => Promise<unknown>) {
  const [selectedCreditCard, setSelectedCreditCard] = useState<CreditCard>();
  const [isEditCreditCardModalVisible, setIsEditCreditCardModalVisible] = useState(false);
  const { isSending: isDeleting, send } = useSending();
  const isActionSheetVisible = selectedCreditCard !== undefined && !isEditCreditCardModalVisible;

  const close = () => {
    setSelectedCreditCard(undefined);
    setIsEditCreditCardModalVisible(false);
  };
  const deleteSelected = async () => {
    if (!selectedCreditCard) return;
    await deleteCreditCard(selectedCreditCard._id);
    // The person may have closed the sheet meanwhile, and opened it for another card.
    setSelectedCreditCard((now) => (now === selectedCreditCard ? undefined : now));
  };

  return {
    openActionSheet: setSelectedCreditCard,
    /** The properties of `CreditCardOptions`. */
    options: {
      selectedCreditCard,
      isActionSheetVisible,
      isEditCreditCardModalVisible,
      isDeleting,
      handleEditCreditCardPress: () => setIsEditCreditCardModalVisible(true),
      handleDeleteCreditCardPress: () => send(deleteSelected),
      close,
    },
  };
}

/** The menu of a saved card, and the dialog for its nickname. */
export const CreditCardOptions = ({
  selectedCreditCard,
  isActionSheetVisible,
  isEditCreditCardModalVisible,
  isDeleting,
  handleEditCreditCardPress,
  handleDeleteCreditCardPress,
  close,
}: ReturnType<typeof useCreditCardActionSheet>['options']) => (
  <>
    <ActionSheet
      visible={isActionSheetVisible}
      onClose={close}
      options={[
        { option: 'editar', onPress: handleEditCreditCardPress },
        { option: isDeleting ? 'excluindo...' : 'excluir', onPress: handleDeleteCreditCardPress },
      ]}
    />
    <ModalEditCreditCard visible={isEditCreditCardModalVisible} card={selectedCreditCard} onClose={close} />
  </>
);
