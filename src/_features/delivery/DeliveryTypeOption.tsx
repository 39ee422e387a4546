import { StyleSheet, View } from 'react-native';
import { Text, Touchable } from '@/_components';
import { colors, normalizeWidPx, touchHeight } from '@/config/theme';
import { joined, moneyLabel } from '@/helpers';
import type { Reais } from '@/records';

type Window = { dayName: string; dayNumber?: string | number; monthNumber?: string | number; schedule: string };

type DeliveryTypeOptionProps<Values extends Window> = {
  values: Values & { deliveryPrice?: Reais };
  selected: boolean;
  /** False: the person picks the order up, which costs nothing. */
  isDeliveryOptionActive: boolean;
  onPress: (values: Values) => void;
};

const dayOf = ({ dayName, dayNumber, monthNumber }: Window): string =>
  dayName === 'Hoje' ? dayName : `${dayNumber}/${monthNumber} (${dayName})`;

/** A time to choose, as a tile. */
export function DeliveryTypeOption<Values extends Window>({
  values,
  selected,
  isDeliveryOptionActive,
  onPress,
}: DeliveryTypeOptionProps<Values>) {
  const { schedule, deliveryPrice } = values;
  const price = isDeliveryOptionActive && (deliveryPrice === 0 ? 'Grátis' : moneyLabel(deliveryPrice));
  return (
    <Touchable
      accessibilityRole="radio"
      aria-checked={selected}
      onPress={() => onPress(values)}
      style={[styles.tile, selected && styles.selected]}
    >
      <Text look="name" size="sizeBody">
        {dayOf(values)}
      </Text>
      <View style={styles.line}>
        <Text look="small">{joined(' • ', schedule, price)}</Text>
      </View>
    </Touchable>
  );
}

const BORDER = 1;

const styles = StyleSheet.create({
  tile: {
    justifyContent: 'center',
    gap: normalizeWidPx(2),
    minHeight: touchHeight(54),
    paddingHorizontal: normalizeWidPx(12),
    paddingVertical: normalizeWidPx(8),
    borderWidth: BORDER,
    borderColor: colors.defaultGray10,
    borderRadius: normalizeWidPx(10),
    backgroundColor: colors.white,
  },
  // The tile keeps its size: what the border gains the padding gives.
  selected: {
    borderWidth: BORDER * 2,
    borderColor: colors.brand20,
    paddingHorizontal: normalizeWidPx(12) - BORDER,
    paddingVertical: normalizeWidPx(8) - BORDER,
  },
  line: { flexDirection: 'row' },
});
