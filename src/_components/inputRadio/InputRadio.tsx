import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors, normalizeWidPx } from '@/config/theme';
import { Text } from '../text';
import { Touchable } from '../touchable';

type InputRadioProps = {
  selected?: boolean;
  text?: string;
  /** Without it the circle only shows a choice, and the row around it takes the press. */
  onPress?: () => void;
  disabled?: boolean;
  /** The look of a bordered card. */
  hasBorder?: boolean;
  style?: StyleProp<ViewStyle>;
  radioStyle?: StyleProp<ViewStyle>;
  /** For a screen reader, where the text stands beside this component and not in `text`. */
  'aria-label'?: string;
};

export function InputRadio({
  selected = false,
  text,
  onPress,
  disabled = false,
  hasBorder = false,
  style,
  radioStyle,
  'aria-label': label = text,
}: InputRadioProps) {
  const rowStyle = [styles.row, hasBorder && styles.card, hasBorder && selected && styles.selectedCard, style];
  const content = (
    <>
      <View style={[styles.circle, radioStyle]}>{selected ? <View style={styles.dot} /> : null}</View>
      {text ? (
        <Text look="label" size="sizeBody" style={styles.text}>
          {text}
        </Text>
      ) : null}
    </>
  );

  if (!onPress) {
    return <View style={rowStyle}>{content}</View>;
  }
  return (
    <Touchable
      accessibilityRole="radio"
      aria-checked={selected}
      aria-label={label}
      disabled={disabled}
      hitSlop={{ top: 10, bottom: 10 }}
      onPress={onPress}
      style={rowStyle}
    >
      {content}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  card: {
    minHeight: 44,
    paddingHorizontal: normalizeWidPx(16),
    paddingVertical: normalizeWidPx(8),
    borderWidth: 0.5,
    borderColor: colors.defaultGray70,
    borderRadius: 8,
  },
  selectedCard: { borderWidth: 0.8, borderColor: colors.brand20 },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: normalizeWidPx(20),
    height: normalizeWidPx(20),
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.brand20,
    borderRadius: normalizeWidPx(12),
    backgroundColor: colors.defaultGray90,
  },
  dot: {
    width: normalizeWidPx(12),
    height: normalizeWidPx(12),
    borderRadius: normalizeWidPx(12),
    backgroundColor: colors.brand20,
  },
  text: { marginLeft: normalizeWidPx(16) },
});
