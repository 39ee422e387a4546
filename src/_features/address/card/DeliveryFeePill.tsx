import { StyleSheet, Text } from 'react-native';
import { colors, normalizeWidPx, tipografy } from '@/config/theme';
import { moneyLabel } from '@/helpers';
import type { DeliveryAddress } from '@/records';

export function DeliveryFeePill({ precoEntrega = 0, isDisponivel = false }: Partial<DeliveryAddress>) {
  const isFree = isDisponivel && precoEntrega === 0;
  return (
    <Text style={[styles.pill, isFree && styles.free]}>
      {!isDisponivel ? 'sem entrega' : isFree ? 'grátis' : moneyLabel(precoEntrega)}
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
