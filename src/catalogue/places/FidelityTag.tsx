import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon, Text } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';
import type { PlaceRecord } from '@/records';
import { PICTURE_SIZE } from './measures';

type FidelityTagProps = Pick<PlaceRecord, 'fidelityCard'> & { style?: StyleProp<ViewStyle> };

export function FidelityTag({ fidelityCard, style }: FidelityTagProps) {
  if (!fidelityCard?.qtOrdersToReward || !fidelityCard.rewardValue) return null;
  return (
    <View style={[styles.pill, style]}>
      <Icon name="loyalty" size={normalizeWidPx(12)} color={colors.white} />
      <Text look="name" size="sizeSuperMini" color="white">
        fidelidade
      </Text>
    </View>
  );
}

const HEIGHT = normalizeWidPx(18);

const styles = StyleSheet.create({
  pill: {
    position: 'absolute',
    // Three points below the picture's lower edge.
    top: PICTURE_SIZE + 3 - HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 3,
    paddingHorizontal: normalizeWidPx(7),
    height: HEIGHT,
    borderRadius: HEIGHT / 2,
    backgroundColor: colors.brand20,
  },
});
