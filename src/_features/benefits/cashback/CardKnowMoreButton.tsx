import { StyleSheet, View } from 'react-native';
import { Text, Touchable } from '@/_components';
import { CARD_SHADOW, colors, normalizeWidPx } from '@/config/theme';
import { useScreenNavigation } from '@/services/navigation';
import { Routes } from '@/services/navigation/routes';
import { useAppSelector } from '@/store';
import { balanceText } from './balanceText';

/** Shows the cashback that can be spent and the one still to come, and leads to their explanation. */
export function CardKnowMoreButton() {
  const navigation = useScreenNavigation();
  const { availableBalance, pendingBalance } = useAppSelector(({ cashback }) => cashback);
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <View style={styles.balance}>
          <Text look="label">Disponível</Text>
          <Text look="title" size="sizeTitle01" color="midGreen">
            {balanceText(availableBalance)}
          </Text>
        </View>
        <Touchable onPress={() => navigation.navigate(Routes.cashbackKnowMore)} style={styles.button}>
          <Text look="label" face="montserratSemiBold" color="brand20">
            saiba mais
          </Text>
        </Touchable>
      </View>
      <Text look="small">
        {'Cashback pendente: '}
        <Text face="montserratSemiBold" color="newBrandRed">
          {balanceText(pendingBalance)}
        </Text>
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: normalizeWidPx(10),
    padding: normalizeWidPx(16),
    borderRadius: normalizeWidPx(12),
    backgroundColor: colors.white,
    boxShadow: CARD_SHADOW,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidPx(10) },
  balance: { flex: 1 },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 44,
    paddingHorizontal: normalizeWidPx(18),
    borderWidth: 1,
    borderColor: colors.brand20,
    borderRadius: 22,
  },
});
