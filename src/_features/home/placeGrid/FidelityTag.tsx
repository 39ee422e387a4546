import { StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/_components';
import { colors, normalizeWidPx, tipografy } from '@/config/theme';
import type { PlaceRecord } from '@/records';

type FidelityTagProps = Pick<PlaceRecord, 'fidelityCard'>;

export function FidelityTag({ fidelityCard }: FidelityTagProps) {
  if (!fidelityCard?.qtOrdersToReward || !fidelityCard.rewardValue) return null;
  return (
    <View style={styles.pill}>
      <Icon name="loyalty" size={normalizeWidPx(12)} color={colors.white} />
      <Text style={styles.text}>fidelidade</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    position: 'absolute',
    bottom: -3,
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 3,
    paddingHorizontal: normalizeWidPx(7),
    height: normalizeWidPx(18),
    borderRadius: normalizeWidPx(9),
    backgroundColor: colors.brand20,
  },
  text: {
    color: colors.white,
    fontSize: tipografy.sizeSuperMini,
    fontFamily: tipografy.fontFamilies.montserratSemiBold,
  },
});
