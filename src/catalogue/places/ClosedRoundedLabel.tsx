import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { colors, normalizeWidPx, tipografy } from '@/config/theme';
import type { ClosedState } from './placeFacts';

type ClosedRoundedLabelProps = ClosedState & { closedRoundedLabelContainerStyle?: StyleProp<ViewStyle> };

export function ClosedRoundedLabel({
  placeStatus,
  nextOpenTime,
  acceptsOrderWhileClosed,
  closedRoundedLabelContainerStyle,
}: ClosedRoundedLabelProps) {
  return (
    <View style={[styles.pill, closedRoundedLabelContainerStyle]}>
      <Text style={styles.status}>{placeStatus}</Text>
      {acceptsOrderWhileClosed ? (
        <Text style={[styles.detail, styles.takesOrders]}>aceita pedidos</Text>
      ) : (
        nextOpenTime !== '' && <Text style={styles.detail}>{nextOpenTime}</Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: normalizeWidPx(110),
    minHeight: normalizeWidPx(40),
    borderRadius: normalizeWidPx(20),
    backgroundColor: colors.white,
    boxShadow: '0px 1px 4px rgba(0, 0, 0, 0.25)',
  },
  status: {
    color: colors.danger20,
    fontSize: tipografy.sizeMiniBody,
    fontFamily: tipografy.fontFamilies.montserratBold,
  },
  detail: {
    color: colors.defaultGray60,
    fontSize: tipografy.sizeSuperMini,
    fontFamily: tipografy.fontFamilies.montserratMedium,
  },
  takesOrders: { color: colors.success30 },
});
