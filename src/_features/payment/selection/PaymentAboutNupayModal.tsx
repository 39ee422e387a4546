import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, Dialog, Icon, type IconName, Text } from '@/_components';
import { PaymentSvgNupay } from '@/_components/svg';
import { colors, normalizeWidPx } from '@/config/theme';

type Step = {
  key: string;
  icon: IconName;
  description: string;
  /** A quarter turn, against the clock. */
  verticalRotation?: true;
};

const NU_PAY_STEPS: Step[] = [
  { key: 'first-step', icon: 'smartphone', description: 'A compra será finalizada no app do Nubank' },
  {
    key: 'second-step',
    icon: 'credit-card',
    description: 'Não precisa preencher os dados do seu cartão',
    verticalRotation: true,
  },
  {
    key: 'third-step',
    icon: 'shield',
    description: 'Poder confiar, é seguro. Sua compra é protegida pelas nossas medidas de segurança',
  },
  {
    key: 'fourth-step',
    icon: 'attach-money',
    description: 'Em caso de cancelamento do pedido, o estorno é feito pelo Nubank após 24 horas',
  },
];

type PaymentAboutNupayModalProps = Omit<ComponentProps<typeof Dialog>, 'aria-label'> & {
  handlePressPayWithNubank: () => void;
};

/** What NuPay is, for people who have not authorised one-click payments. */
export const PaymentAboutNupayModal = ({ handlePressPayWithNubank, ...dialog }: PaymentAboutNupayModalProps) => (
  <Dialog testID="payment-about-nupay-modal" aria-label="NuPay" contentContainerStyle={styles.content} {...dialog}>
    <PaymentSvgNupay />
    <Text face="montserratSemiBold" size="sizeBig" color="black" accessibilityRole="header">
      Mais rápido, fácil e seguro.
    </Text>
    {NU_PAY_STEPS.map(({ key, icon, description, verticalRotation }) => (
      <View key={key} style={styles.step}>
        <View style={styles.circle}>
          <Icon
            name={icon}
            size={normalizeWidPx(18)}
            color={colors.nuPayPurple}
            style={verticalRotation && styles.turned}
          />
        </View>
        <Text style={styles.description}>{description}</Text>
      </View>
    ))}
    <View style={styles.panel}>
      <Text look="small" color="nuPayPurple">
        Para usar essa forma de pagamento, você precisa ser cliente do Nubank e ter limite de crédito ou saldo
        disponível na conta.
      </Text>
      <Button textOne="Pagar com Nubank" onPress={handlePressPayWithNubank} style={styles.button} />
    </View>
  </Dialog>
);

const CIRCLE = normalizeWidPx(40);

const styles = StyleSheet.create({
  content: { gap: normalizeWidPx(16) },
  step: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidPx(12) },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: CIRCLE,
    height: CIRCLE,
    borderRadius: CIRCLE / 2,
    backgroundColor: colors.pinkLight,
  },
  turned: { transform: [{ rotate: '-90deg' }] },
  description: { flex: 1 },
  panel: {
    gap: normalizeWidPx(16),
    marginTop: normalizeWidPx(16),
    padding: normalizeWidPx(16),
    borderRadius: normalizeWidPx(12),
    backgroundColor: colors.pinkLight,
  },
  button: { backgroundColor: colors.nuPayPurple },
});
