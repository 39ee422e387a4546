import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon, Text } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';
import type { Cart } from '@/records';

type FidelityCardProgressBarProps = Partial<NonNullable<Cart['userFidelityCard']>> & { style?: StyleProp<ViewStyle> };

/** How far the person's fidelity card at the place is filled. */
export function FidelityCardProgressBar({ qtOrdersToReward, ordersIds = [], style }: FidelityCardProgressBarProps) {
  if (!qtOrdersToReward) return null;
  const done = ordersIds.length;
  // An empty card still shows where it begins.
  const percent = Math.min((done / qtOrdersToReward) * 100, 100) || 2;
  return (
    <View style={[styles.block, style]}>
      <View style={styles.texts}>
        <Text look="small" face="montserratSemiBold" style={styles.count}>
          Você fez {done} de {qtOrdersToReward} pedidos
        </Text>
        <Icon name="card-giftcard" size={normalizeWidPx(22)} color={colors.brand20} />
      </View>
      <View style={styles.track}>
        <View style={[styles.bar, { width: `${percent}%` }]} />
      </View>
    </View>
  );
}

const HEIGHT = normalizeWidPx(6);

const styles = StyleSheet.create({
  block: { gap: normalizeWidPx(6) },
  texts: { flexDirection: 'row', alignItems: 'center' },
  count: { flex: 1 },
  track: { height: HEIGHT, borderRadius: HEIGHT / 2, backgroundColor: colors.defaultGray30, overflow: 'hidden' },
  bar: { height: HEIGHT, borderRadius: HEIGHT / 2, backgroundColor: colors.brand20 },
});
