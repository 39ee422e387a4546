import { StyleSheet } from 'react-native';
import { Text } from '@/_components';
import { feeText } from '@/catalogue/feeText';
import { colors, normalizeWidPx } from '@/config/theme';
import type { DeliveryAddress } from '@/records';

export function DeliveryFeePill({ precoEntrega = 0, isDisponivel = false }: Partial<DeliveryAddress>) {
  return (
    <Text
      face="montserratSemiBold"
      size="sizeMini"
      color={isDisponivel && precoEntrega === 0 ? 'midGreen' : 'defaultGray70'}
      style={styles.pill}
    >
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
  },
});
