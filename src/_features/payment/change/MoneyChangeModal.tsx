import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button, Dialog, Text } from '@/_components';
import { normalizeWidPx } from '@/config/theme';
import { moneyInputFormat, moneyLabel } from '@/helpers';
import type { Reais } from '@/records';
import { NO_AMOUNT, readChangeAmount } from './changeAmount';
import { InputMoney } from './InputMoney';

type MoneyChangeModalProps = {
  visible: boolean;
  /** What the order costs: the cash has to be more. */
  totalPrice: Reais;
  /** Runs whenever the dialog closes, also right before an answer. */
  handleClose: () => void;
  /** The cash that the person hands over; 0: no change needed. */
  handleConfirm: (amount: Reais) => void;
};

/** Whether change has to be brought along, asked where cash is chosen. What was typed stays for the next time. */
export function MoneyChangeModal({ visible, totalPrice, handleClose, handleConfirm }: MoneyChangeModalProps) {
  const [isAmountAsked, setIsAmountAsked] = useState(false);
  const [typed, setTyped] = useState(NO_AMOUNT);
  const [error, setError] = useState('');

  const onClose = () => {
    setError('');
    setIsAmountAsked(false);
    handleClose();
  };
  const answer = (amount: Reais) => {
    onClose();
    handleConfirm(amount);
  };
  const handleNoChangeRequiredPress = () => answer(0);
  const handleConfirmChange = () => {
    const { amount, fault } = readChangeAmount(typed, totalPrice);
    if (fault) setError(`O valor digitado é ${fault} ao valor do pedido.`);
    else answer(amount);
  };

  return (
    <Dialog
      visible={visible}
      handleClose={onClose}
      position="center"
      aria-label="Você precisa de troco?"
      contentContainerStyle={styles.content}
    >
      <Text look="title" accessibilityRole="header" style={styles.centred}>
        Você precisa de troco{isAmountAsked ? ' para quanto?' : '?'}
      </Text>
      <Text style={styles.centred}>
        O total do seu pedido foi de <Text face="montserratBold">{moneyLabel(totalPrice)}</Text>
      </Text>
      {isAmountAsked ? (
        <>
          <InputMoney value={typed} onChangeText={(text) => setTyped(moneyInputFormat(text))} />
          {error !== '' && (
            <Text look="small" color="newBrandRed" accessibilityLiveRegion="polite" style={styles.centred}>
              {error}
            </Text>
          )}
          <Button textOne="confirmar" onPress={handleConfirmChange} />
        </>
      ) : (
        <>
          <Button textOne="sim" onPress={() => setIsAmountAsked(true)} />
          <Button colorScheme="white" textOne="não" onPress={handleNoChangeRequiredPress} />
        </>
      )}
    </Dialog>
  );
}

const styles = StyleSheet.create({
  content: { gap: normalizeWidPx(14) },
  centred: { textAlign: 'center' },
});
