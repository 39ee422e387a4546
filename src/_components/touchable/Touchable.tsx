import { Pressable } from 'react-native';
import type { TouchableProps } from './types';

/**
 * Whatever is pressed in the kit. It dims while pressed, unless the press would do nothing. It dims at once, without
 * fading: an animated view for each of them would slow down the start of the app.
 */
export function Touchable({ activeOpacity = 0.8, focusable = true, style, ...rest }: TouchableProps) {
  const isActive = Boolean(rest.onPress ?? rest.onLongPress) && !rest.disabled;
  return (
    <Pressable
      accessibilityRole="button"
      focusable={isActive && focusable}
      style={isActive ? ({ pressed }) => [style, pressed && { opacity: activeOpacity }] : style}
      {...rest}
    />
  );
}
