import { StyleSheet, Text } from 'react-native';
import { feeText } from '@/catalogue/feeText';
import { colors, normalizeWidPx, tipografy } from '@/config/theme';
import type { DeliveryAddress } from '@/records';

export function DeliveryFeePill({ precoEntrega = 0, isDisponivel = false }: Partial<DeliveryAddress>) {
  return (
    <Text style={[styles.pill, isDisponivel && precoEntrega === 0 && styles.free]}>
      {isDisponivel ? feeText(precoEntrega) : 'sem entrega'}
    </Text>
  );
}

const styles = StyleSheet.create({
  pill: {
    paddingVertical: normalizeWidPx(3),
    paddingHorizontal: normalizeWidPx(8),
    borderRadius: normalizeWidPx(12),
    overflow: 'hidden',
    backgroundColor: colors.sutil,
    color: colors.defaultGray70,
    fontFamily: tipografy.fontFamilies.montserratSemiBold,
    fontSize: tipografy.sizeMini,
  },
  free: { color: colors.midGreen },
});
