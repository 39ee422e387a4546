import { StyleSheet, View } from 'react-native';
import { Text } from '@/_components';
import { PaymentPicture } from '@/catalogue/payments/PaymentPicture';
import { paymentKindOf } from '@/catalogue/payments/paymentKinds';
import { normalizeWidPx } from '@/config/theme';
import type { ChosenPaymentMethod } from '@/records';

/** The chosen way to pay, in the bill. */
export function CartPaymentSectionPaymentMethod({ formOfPayment }: { formOfPayment: ChosenPaymentMethod }) {
  const { cartao } = formOfPayment;
  const picture = <PaymentPicture paymentMethod={formOfPayment} />;
  if (cartao) {
    return (
      <View style={styles.method}>
        {picture}
        <Text look="small">**** {cartao.lastNumber}</Text>
      </View>
    );
  }
  return (
    <View style={styles.method}>
      <Text look="small" style={styles.kind}>
        {paymentKindOf(formOfPayment).billText}
      </Text>
      {picture}
    </View>
  );
}

const styles = StyleSheet.create({
  method: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: normalizeWidPx(6) },
  // A long one takes two lines, where the heading beside it would.
  kind: { flexShrink: 1, textAlign: 'right' },
});
