import type { StyleProp, TextStyle } from 'react-native';
import { Icon, type IconName } from '../icon';
import { slopAround, Touchable, type TouchableProps } from '../touchable';

type ButtonIconProps = Omit<TouchableProps, 'children'> & {
  icon: IconName;
  iconSize?: number;
  iconColor?: string;
  iconStyle?: StyleProp<TextStyle>;
};

/**
 * A bare icon that can be pressed. It says nothing by itself: give it an `aria-label`. Touches close around the icon
 * count too, but not with a `style`, which has to make it large enough for a finger.
 */
export function ButtonIcon({ icon, iconSize = 24, iconColor, iconStyle, ...touchable }: ButtonIconProps) {
  return (
    <Touchable hitSlop={touchable.style ? undefined : slopAround(iconSize)} {...touchable}>
      <Icon name={icon} size={iconSize} color={iconColor} style={iconStyle} />
    </Touchable>
  );
}
