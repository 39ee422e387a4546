import { StyleSheet, View } from 'react-native';
import { PageWrapper, Text } from '@/_components';
import { colors, normalizeWidPx, PAGE_EDGE } from '@/config/theme';
import { useAppSelector } from '@/store';
import { balanceText } from './balanceText';
import { HowToEarn, HowToPay } from './cashbackRules';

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
      <HowToEarn />
      <Text look="title" color="brand20">
        Como funciona?
      </Text>
      <HowToPay />
    </PageWrapper>
  );
}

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
