import { Pressable } from 'react-native';
import type { TouchableProps } from './types';

/**
 * Whatever is pressed in the kit. It dims while pressed, unless the press would do nothing. An animated view behind each of
 * them could also let it fade, and would hold up the start of the app.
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
