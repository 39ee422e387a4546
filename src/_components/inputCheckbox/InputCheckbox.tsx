import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { colors, normalizeWidPx } from '@/config/theme';
import { Icon } from '../icon';
import { Touchable } from '../touchable';

const SIZES = { sm: { box: 16, tick: 10 }, md: { box: 24, tick: 14 } };

type InputCheckboxProps = {
  selected: boolean;
  /** The owner keeps `selected`, and changes it here. */
  onPress: () => void;
  size?: keyof typeof SIZES;
  style?: StyleProp<ViewStyle>;
  'aria-label'?: string;
};

export function InputCheckbox({ selected, onPress, size = 'md', style, 'aria-label': label }: InputCheckboxProps) {
  const box = normalizeWidPx(SIZES[size].box);
  return (
    <Touchable
      accessibilityRole="checkbox"
      aria-checked={selected}
      aria-label={label}
      hitSlop={Math.max(0, (44 - box) / 2)}
      onPress={onPress}
      style={[styles.box, { width: box, height: box }, selected && styles.selected, style]}
    >
      {selected && <Icon name="check" size={normalizeWidPx(SIZES[size].tick)} color={colors.white} />}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.brownGray,
    borderRadius: 4,
    backgroundColor: colors.defaultGray90,
  },
  selected: { borderColor: colors.transparent, backgroundColor: colors.brand20 },
});
