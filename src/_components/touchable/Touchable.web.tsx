import { TouchableOpacity } from 'react-native';
import { TouchArea } from './TouchArea';
import type { TouchableProps } from './types';

/**
 * Here the page's own styles do the fading. A `Pressable` would be drawn anew whenever the mouse comes or goes, would let
 * its text be selected, and take the keyboard's focus where it must not.
 */
export function Touchable({ activeOpacity = 0.8, hitSlop, children, ...rest }: TouchableProps) {
  const hasAction = Boolean(rest.onPress ?? rest.onLongPress);
  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={hasAction && !rest.disabled ? activeOpacity : 1}
      hitSlop={hitSlop}
      {...rest}
    >
      <TouchArea hitSlop={hitSlop} />
      {children}
    </TouchableOpacity>
  );
}
