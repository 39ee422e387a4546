import { useRef, useState } from 'react';
import { ActionSheet } from '@/_components';
import type { CreditCard, Id } from '@/records';
import { ModalEditCreditCard } from './ModalEditCreditCard';

/** The card whose options are open, and what was chosen for it. */
export function useCreditCardActionSheet(deleteCreditCard: (cardId: Id) => Promise<unknown>) {
  const [selectedCreditCard, setSelectedCreditCard] = useState<CreditCard>();
  const [isEditCreditCardModalVisible, setIsEditCreditCardModalVisible] = useState(false);
  // Two quick presses come before the first of them is drawn.
  const isBusy = useRef(false);
  const [isDeleting, setIsDeleting] = useState(false);
  const isActionSheetVisible = selectedCreditCard !== undefined && !isEditCreditCardModalVisible;

  const close = () => {
    setSelectedCreditCard(undefined);
    setIsEditCreditCardModalVisible(false);
  };
  const handleDeleteCreditCardPress = async () => {
    if (!selectedCreditCard || isBusy.current) return;
    isBusy.current = true;
    setIsDeleting(true);
    await deleteCreditCard(selectedCreditCard._id);
    isBusy.current = false;
    setIsDeleting(false);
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
      handleDeleteCreditCardPress,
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
