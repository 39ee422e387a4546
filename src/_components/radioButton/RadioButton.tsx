import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { colors, normalizeWidPx } from '@/config/theme';
import { Text } from '../text';
import { Touchable } from '../touchable';

type RadioButtonProps = {
  checked?: boolean;
  onPress?: () => void;
  label?: string;
  /** Diameter in design units. */
  circleButtonSize?: number;
  labelStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

/** How many times the circle is wider than its dot. */
const CIRCLE_TO_DOT = 1.57;

export function RadioButton({
  checked = false,
  onPress,
  label,
  circleButtonSize = 22,
  labelStyle,
  style,
  testID,
}: RadioButtonProps) {
  return (
    <Touchable
      accessibilityRole="radio"
      aria-label={label}
      aria-checked={checked}
      activeOpacity={0.7}
      hitSlop={{ top: 10, bottom: 10 }}
      onPress={onPress}
      style={[styles.row, style]}
      testID={testID}
    >
      <View style={[styles.circle, disc(circleButtonSize)]}>
        {checked ? <View style={[styles.dot, disc(circleButtonSize / CIRCLE_TO_DOT)]} /> : null}
      </View>
      {label ? (
        <Text size="sizeBody" style={[styles.label, labelStyle]}>
          {label}
        </Text>
      ) : null}
    </Touchable>
  );
}

function disc(diameter: number): ViewStyle {
  const size = normalizeWidPx(diameter);
  return { width: size, height: size, borderRadius: size / 2 };
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginBottom: normalizeWidPx(10) },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: normalizeWidPx(0.2),
    borderColor: colors.defaultGray70,
    backgroundColor: colors.defaultGray90,
  },
  dot: { backgroundColor: colors.defaultGray70 },
  label: { marginLeft: normalizeWidPx(10) },
});
