import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';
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
      <Text look="small" face="montserratBold" color="danger20">
        {placeStatus}
      </Text>
      {acceptsOrderWhileClosed ? (
        <Text look="tiny" color="success30">
          aceita pedidos
        </Text>
      ) : (
        nextOpenTime !== '' && (
          <Text look="tiny" color="defaultGray60">
            {nextOpenTime}
          </Text>
        )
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
});
