import type { ComponentProps } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { Icon, type IconName } from '../icon';
import { Touchable } from '../touchable';

type ButtonIconProps = Omit<ComponentProps<typeof Touchable>, 'children'> & {
  icon: IconName;
  iconSize?: number;
  iconColor?: string;
  iconStyle?: StyleProp<TextStyle>;
};

/** A bare icon that can be pressed. It says nothing by itself: give it an `aria-label`. */
export function ButtonIcon({ icon, iconSize, iconColor, iconStyle, ...touchable }: ButtonIconProps) {
  return (
    <Touchable {...touchable}>
      <Icon name={icon} size={iconSize} color={iconColor} style={iconStyle} />
    </Touchable>
  );
}
