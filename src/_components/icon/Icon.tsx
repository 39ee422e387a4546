import { Platform, type StyleProp, type TextStyle, TouchableHighlight, View } from 'react-native';
import type { GlyphName, IconSet } from '@/config/glyphCodes';
import { Glyph } from '@/config/glyphs';
import { colors } from '@/config/theme';
import { slopAround, TouchArea } from '../touchable';

export type IconName<S extends IconSet = 'material'> = GlyphName<S>;

type IconProps<S extends IconSet> = {
  name: IconName<S>;
  /** Font Awesome has the brands that Material lacks. */
  set?: S;
  size?: number;
  color?: string;
  style?: StyleProp<TextStyle>;
  testID?: string;
  /** Makes the glyph a button, which then needs an `aria-label`. */
  onPress?: () => void;
  underlayColor?: string;
  'aria-label'?: string;
};

export function Icon<S extends IconSet = 'material'>({
  name,
  set,
  size = 24,
  color = colors.defaultGray70,
  style,
  testID,
  onPress,
  underlayColor = colors.brandLight,
  'aria-label': label,
}: IconProps<S>) {
  const glyph = (
    <Glyph
      set={set}
      name={name}
      size={size}
      color={color}
      style={style}
      aria-hidden
      testID={onPress ? undefined : testID}
    />
  );
  if (!onPress) {
    return glyph;
  }
  return (
    <TouchableHighlight
      accessibilityRole="button"
      aria-label={label}
      hitSlop={slopAround(size)}
      onPress={onPress}
      underlayColor={underlayColor}
      style={{ borderRadius: size }}
      testID={testID}
    >
      <View>
        {Platform.OS === 'web' && <TouchArea hitSlop={slopAround(size)} />}
        {glyph}
      </View>
    </TouchableHighlight>
  );
}
