import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, Dialog, InputRadio, Text } from '@/_components';
import { PaymentSvgNupayAcronym } from '@/_components/svg';
import { normalizeWidPx } from '@/config/theme';
import type { FundingSource } from '@/records';

const FUNDING_SOURCES: { value: FundingSource; text: string }[] = [
  { value: 'CREDIT', text: 'Crédito à vista' },
  { value: 'DEBIT', text: 'Débito' },
];

type PaymentNupayCredOrDebModalProps = {
  visible: boolean;
  onClose: () => void;
  onConfirmPress: (fundingSource: FundingSource) => void;
};

/** Asks people who have authorised one-click payments whether to pay by credit or debit. */
export function PaymentNupayCredOrDebModal({ visible, onClose, onConfirmPress }: PaymentNupayCredOrDebModalProps) {
  const [chosen, setChosen] = useState<FundingSource>();
  return (
    <Dialog
      visible={visible}
      handleClose={onClose}
      aria-label="Pagamentos em um clique com NuPay"
      contentContainerStyle={styles.content}
    >
      <PaymentSvgNupayAcronym width={normalizeWidPx(60)} height={normalizeWidPx(63)} />
      <Text look="title" color="defaultGray70" accessibilityRole="header">
        Pagamentos em um clique com NuPay
      </Text>
      <Text>Como você quer pagar com NuPay?</Text>
      <View accessibilityRole="radiogroup" style={styles.rows}>
        {FUNDING_SOURCES.map(({ value, text }) => (
          <InputRadio key={value} text={text} selected={value === chosen} onPress={() => setChosen(value)} />
        ))}
      </View>
      <Button textOne="continuar" disabled={!chosen} onPress={() => chosen && onConfirmPress(chosen)} />
    </Dialog>
  );
}

const styles = StyleSheet.create({
  content: { gap: normalizeWidPx(16) },
  rows: { gap: normalizeWidPx(16), marginTop: normalizeWidPx(8), marginBottom: normalizeWidPx(8) },
});
