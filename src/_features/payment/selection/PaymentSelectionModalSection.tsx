import { Platform, StyleSheet, View } from 'react-native';
import { Text } from '@/_components';
import { SIGLA_GOOGLE_PAY } from '@/config/constants';
import { normalizeWidPx } from '@/config/theme';
import type { PaymentMethod, PaymentSelection } from '@/records';
import { PaymentMethodIcon } from './PaymentMethodIcon';

type SectionTitleProps = { regular: string; bold: string };

export const SectionTitle = ({ regular, bold }: SectionTitleProps) => (
  <Text look="section" face="montserratRegular" accessibilityRole="header">
    {regular}
    <Text face="montserratBold">{bold}</Text>
  </Text>
);

type PaymentSelectionModalSectionProps = {
  title: SectionTitleProps;
  paymentMethods: PaymentMethod[];
  handlePaymentMethodPress: (selection: PaymentSelection) => void;
  /** Several to a line. */
  shouldWrapPaymentMethods?: boolean;
};

/** Ways to pay of one kind; without any it is not there. */
export function PaymentSelectionModalSection({
  title,
  paymentMethods,
  handlePaymentMethodPress,
  shouldWrapPaymentMethods = false,
}: PaymentSelectionModalSectionProps) {
  const offered = paymentMethods.filter(({ sigla }) => Platform.OS !== 'ios' || sigla !== SIGLA_GOOGLE_PAY);
  if (offered.length === 0) return null;
  return (
    <View style={styles.section}>
      <SectionTitle {...title} />
      <View style={[styles.methods, shouldWrapPaymentMethods && styles.wrapped]}>
        {offered.map((paymentMethod, index) => (
          <PaymentMethodIcon
            key={`${paymentMethod.sigla} ${index}`}
            paymentMethod={paymentMethod}
            onPress={handlePaymentMethodPress}
          />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: normalizeWidPx(12) },
  methods: { alignItems: 'flex-start', gap: normalizeWidPx(8) },
  wrapped: { flexDirection: 'row', flexWrap: 'wrap' },
});
