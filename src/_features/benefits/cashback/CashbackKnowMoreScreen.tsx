import { StyleSheet, View } from 'react-native';
import { PageWrapper, Text } from '@/_components';
import { colors, normalizeWidPx, PAGE_EDGE } from '@/config/theme';
import { useAppSelector } from '@/store';
import { balanceText } from './balanceText';

/** How cashback is earned and spent. */
export function CashbackKnowMoreScreen() {
  const { availableBalance, pendingBalance } = useAppSelector(({ cashback }) => cashback);
  return (
    <PageWrapper barTitle="Saiba mais" chevronDirection="left" scrollable contentStyle={styles.content}>
      <View>
        <Text look="title" color="brand20">
          saldo cashback
        </Text>
        <Text>entenda como funciona o acumulo de cash</Text>
      </View>
      <View style={styles.card}>
        <View style={styles.column}>
          <Text look="label">Disponível</Text>
          <Text look="title" color="midGreen">
            {balanceText(availableBalance)}
          </Text>
        </View>
        <View style={styles.rule} />
        <View style={styles.column}>
          <Text look="label">Pendente</Text>
          <Text look="title" color="newBrandRed">
            {balanceText(pendingBalance)}
          </Text>
        </View>
      </View>
      <Text>
        {'Você paga pelo PIX e acumula '}
        <Strong text="cashback" />
        {'. Use seu saldo acumulado para finalizar um pedido ou se prefirir acumule para futuras compras.'}
      </Text>
      <Text look="title" color="brand20">
        Como funciona?
      </Text>
      <Text>
        {'Na etapa de finalização do pedido você terá que realizar o pagamento pelo app com '}
        <Strong text="PIX" />
        {
          '. O resto pode deixar que eu entrego pra você! Seu saldo vai estar disponível 12h após a finalização do pedido.'
        }
      </Text>
    </PageWrapper>
  );
}

const Strong = ({ text }: { text: string }) => (
  <Text face="montserratBold" color="brand20">
    {text}
  </Text>
);

const styles = StyleSheet.create({
  content: {
    gap: normalizeWidPx(20),
    padding: PAGE_EDGE,
    paddingBottom: normalizeWidPx(40),
    backgroundColor: colors.sutil,
  },
  card: {
    flexDirection: 'row',
    paddingVertical: normalizeWidPx(16),
    borderRadius: normalizeWidPx(12),
    backgroundColor: colors.white,
  },
  column: { flex: 1, alignItems: 'center', gap: normalizeWidPx(4) },
  rule: { width: StyleSheet.hairlineWidth, backgroundColor: colors.defaultGray20 },
});
