import { ScrollView, StyleSheet } from 'react-native';
import { normalizeWidPx, PAGE_EDGE } from '@/config/theme';
import type { PaymentSelection, Reais } from '@/records';
import type { AvailablePaymentMethods } from '../queries/paymentMethods';
import { PaymentMethodIcon } from './PaymentMethodIcon';
import { PaymentSelectionModalSection } from './PaymentSelectionModalSection';

type PaymentSelectionModalOnDeliveryTabProps = {
  paymentMethods: AvailablePaymentMethods;
  selectPagamento: (selection: PaymentSelection) => void;
  orderPrice?: Reais;
  isDeliveryOptionActive: boolean;
};

/** What the place takes at the door. */
export function PaymentSelectionModalOnDeliveryTab({
  paymentMethods: { moneyBill, creditCardsOnDelivery, debitCardsOnDelivery, vouchers },
  selectPagamento,
  ...order
}: PaymentSelectionModalOnDeliveryTabProps) {
  const section = { handlePaymentMethodPress: selectPagamento, shouldWrapPaymentMethods: true };
  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
      {moneyBill && <PaymentMethodIcon paymentMethod={moneyBill} onPress={selectPagamento} {...order} />}
      <PaymentSelectionModalSection
        title={{ regular: 'cartão de ', bold: 'crédito' }}
        paymentMethods={creditCardsOnDelivery}
        {...section}
      />
      <PaymentSelectionModalSection
        title={{ regular: 'cartão de ', bold: 'débito' }}
        paymentMethods={debitCardsOnDelivery}
        {...section}
      />
      <PaymentSelectionModalSection title={{ regular: '', bold: 'Voucher' }} paymentMethods={vouchers} {...section} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { gap: normalizeWidPx(24), paddingHorizontal: PAGE_EDGE, paddingBottom: normalizeWidPx(40) },
});
