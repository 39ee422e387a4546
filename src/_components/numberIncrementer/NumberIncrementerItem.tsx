import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { normalizeWidPx } from '@/config/theme';
import { MARKET_PRODUCT_ITEM_WIDTH } from '../marketProduct';
import { Touchable } from '../touchable';
import { AddDrawing } from './AddDrawing';
import { Stepper } from './Stepper';

type NumberIncrementerItemProps = {
  value?: number;
  /** Dims the plus button when reached; the limit itself is the owner's business. */
  productStock?: number;
  onDecrementPress?: () => void;
  onIncrementPress?: () => void;
  /** The value is a weight in kilograms. */
  isProductWeighable?: boolean;
  /** A held button counts as one press. */
  onLongPressDisabled?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** The quantity pill that lies over a product's tile: a lone add button while there is none. */
export function NumberIncrementerItem({
  value,
  productStock,
  onDecrementPress,
  onIncrementPress,
  isProductWeighable,
  onLongPressDisabled,
  style,
}: NumberIncrementerItemProps) {
  return (
    <Touchable
      accessible={false}
      focusable={false}
      accessibilityRole={undefined}
      // A tap that misses the buttons must not open the product beneath.
      onPress={() => undefined}
      style={[styles.pill, value ? styles.filled : styles.empty, style]}
    >
      {value ? (
        <Stepper
          value={value}
          isProductWeighable={isProductWeighable}
          onMinusPress={onDecrementPress}
          onPlusPress={onIncrementPress}
          onLongPressDisabled={onLongPressDisabled}
          isPlusDimmed={value === productStock}
          iconSize={18}
          hitSlop={{ top: 16, bottom: 16, left: 20, right: 20 }}
          textSize="sizeMiniBody"
        />
      ) : (
        <Touchable activeOpacity={1} aria-label="Adicionar" hitSlop={9} onPress={onIncrementPress} style={styles.add}>
          <AddDrawing />
        </Touchable>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    width: MARKET_PRODUCT_ITEM_WIDTH - normalizeWidPx(4),
    borderRadius: normalizeWidPx(16),
  },
  empty: { justifyContent: 'flex-end' },
  filled: {
    justifyContent: 'space-between',
    paddingHorizontal: 6,
    paddingVertical: 5,
    backgroundColor: 'rgba(239, 239, 239, 0.7)',
  },
  add: {
    top: 2,
    left: 2,
    borderRadius: 40,
    boxShadow: '0px 2px 3.84px rgba(0, 0, 0, 0.25)',
  },
});
