import { TouchableOpacity } from 'react-native';
import { TouchArea } from './TouchArea';
import type { TouchableProps } from './types';

/** A browser's screen reader knows no selected button, only one that is pressed. */
const stateOf = ({ role, accessibilityRole, 'aria-selected': isChosen }: TouchableProps): object | undefined =>
  isChosen !== undefined && (role ?? accessibilityRole ?? 'button') === 'button'
    ? { 'aria-selected': undefined, 'aria-pressed': isChosen }
    : undefined;

/**
 * In a browser the page's own styles do the fading. A `Pressable` would be drawn anew whenever the mouse comes or goes,
 * would let its text be selected, and take the keyboard's focus where it must not.
 */
export function Touchable({ activeOpacity = 0.8, hitSlop, children, ...rest }: TouchableProps) {
  const hasAction = Boolean(rest.onPress ?? rest.onLongPress);
  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={hasAction && !rest.disabled ? activeOpacity : 1}
      hitSlop={hitSlop}
      {...rest}
      {...stateOf(rest)}
    >
      <TouchArea hitSlop={hitSlop} />
      {children}
    </TouchableOpacity>
  );
}
