import { ScrollView, StyleSheet } from 'react-native';
import { Text, Touchable } from '@/_components';
import { colors, HEIGHT_SCREEN_PERCENT, normalizeWidPx } from '@/config/theme';
import { PickerCard } from './PickerCard';

const upToNineteen = Array.from({ length: 19 }, (_, index) => index + 1);
const QUANTITIES = [...upToNineteen, 25, 30, 35, 40, 45, 50];

type ProductModalSelectQuantityProps = {
  visible: boolean;
  /** Infinity where the place does not count it. */
  stock: number;
  selectedQuantity: number;
  onClose: () => void;
  onSelect: (quantity: number) => void;
};

export function ProductModalSelectQuantity({
  visible,
  stock,
  selectedQuantity,
  onClose,
  onSelect,
}: ProductModalSelectQuantityProps) {
  return (
    <PickerCard visible={visible} onClose={onClose}>
      {stock >= 1 && stock <= 5 && (
        <Text look="label" face="montserratBold" color="newBrandRed" style={styles.stock}>
          {stock === 1 ? 'Último disponível' : `Últimos ${stock} disponíveis`}
        </Text>
      )}
      <ScrollView style={styles.list} contentContainerStyle={styles.rows}>
        {QUANTITIES.map((quantity) => {
          const isSelected = quantity === selectedQuantity;
          const isTooMuch = quantity > stock;
          return (
            <Touchable
              key={quantity}
              accessibilityRole="radio"
              aria-checked={isSelected}
              disabled={isTooMuch}
              onPress={() => onSelect(quantity)}
              style={[styles.row, isSelected && styles.selected, isTooMuch && styles.tooMuch]}
            >
              <Text face="montserratSemiBold" size="sizeTitle01" color={isSelected ? 'white' : 'defaultGray70'}>
                {quantity}
              </Text>
            </Touchable>
          );
        })}
      </ScrollView>
    </PickerCard>
  );
}

const ROW_HEIGHT = 46;
/** What fits into the card below its heading, cut in the middle of a row: that shows that there are more. */
const ROWS_IN_SIGHT = Math.floor((HEIGHT_SCREEN_PERCENT(70) - normalizeWidPx(110)) / ROW_HEIGHT - 0.5) + 0.5;

const styles = StyleSheet.create({
  stock: { marginTop: normalizeWidPx(6), textAlign: 'center' },
  list: { flexGrow: 0, flexShrink: 1, maxHeight: ROWS_IN_SIGHT * ROW_HEIGHT, marginTop: normalizeWidPx(12) },
  rows: { paddingHorizontal: normalizeWidPx(20) },
  row: {
    alignItems: 'center',
    justifyContent: 'center',
    height: ROW_HEIGHT,
    borderRadius: normalizeWidPx(10),
  },
  selected: { backgroundColor: colors.newBrandRed },
  tooMuch: { opacity: 0.4 },
});
