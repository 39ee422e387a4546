import FontAwesome from '@expo/vector-icons/FontAwesome';
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import type { ComponentProps } from 'react';
import { Platform, type StyleProp, type TextStyle, TouchableHighlight, View } from 'react-native';
import { colors } from '@/config/theme';
import { slopAround, TouchArea } from '../touchable';

const sets = { material: MaterialIcons, fontAwesome: FontAwesome };

type IconSet = keyof typeof sets;
export type IconName<S extends IconSet = 'material'> = ComponentProps<(typeof sets)[S]>['name'];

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
  // The name is checked against its own set where the icon is written.
  const Glyph = sets[set ?? 'material'] as typeof MaterialIcons;
  const glyph = (
    <Glyph
      name={name as IconName}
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

/** To be loaded with the text fonts, so that no icon comes in late. */
export const iconFont = { ...MaterialIcons.font, ...FontAwesome.font };
