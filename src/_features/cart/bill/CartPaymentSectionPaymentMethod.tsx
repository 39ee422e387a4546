import { StyleSheet, View } from 'react-native';
import { Text } from '@/_components';
import { PaymentPicture } from '@/catalogue/payments/PaymentPicture';
import { SIGLA_DINHEIRO, SIGLA_NUPAY, SIGLA_PIX } from '@/config/constants';
import { normalizeWidPx } from '@/config/theme';
import type { ChosenPaymentMethod } from '@/records';

/** The chosen way to pay, in the bill. */
export function CartPaymentSectionPaymentMethod({ formOfPayment }: { formOfPayment: ChosenPaymentMethod }) {
  const { sigla = '', cartao } = formOfPayment;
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
      <Text look="small">{formOfPaymentText(sigla)}</Text>
      {picture}
    </View>
  );
}

function formOfPaymentText(sigla: string): string {
  if (sigla === SIGLA_DINHEIRO) return 'dinheiro';
  if (sigla === SIGLA_PIX) return 'PIX ';
  if (sigla.includes('CARTEIRAS_DIGITAIS')) return 'carteira digital';
  return sigla === 'GATEWAY' || sigla === SIGLA_NUPAY ? 'pagamento online' : 'cartão na entrega';
}

const styles = StyleSheet.create({
  method: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidPx(6) },
});
