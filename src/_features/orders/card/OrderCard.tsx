import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';
import type { OrderOnShow } from '../orderOnShow';

export type OrderActionProps = {
  order: OrderOnShow;
  /** Loads the order again, and resolves when that has ended. */
  refreshScreen: () => Promise<void>;
  /** The time of the last redraw, in milliseconds: rules that follow the clock read it, so that they are looked at again. */
  now: number;
};

/** What the person can do with the order right now. */
export const OrderCard = ({ order, style }: OrderActionProps & { style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.card, style]}>
    <Text look="name">{order.place?.nomeExibicao}</Text>
  </View>
);

const styles = StyleSheet.create({
  card: {
    padding: normalizeWidPx(12),
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.defaultGray90,
    borderRadius: normalizeWidPx(8),
  },
});
