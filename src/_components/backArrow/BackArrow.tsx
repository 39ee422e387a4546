import { NavigationContext } from '@react-navigation/native';
import { useContext } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { colors, normalizeWidPx } from '@/config/theme';
import { Icon } from '../icon';
import { Touchable } from '../touchable';

type BackArrowProps = {
  /** Takes the place of the step back in the navigator. */
  onPress?: () => void;
  color?: string;
  size?: number;
  style?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<TextStyle>;
  /** What a press does, for a screen reader. */
  'aria-label'?: string;
};

/** The way back. Screens with a title have it in their `BackNavigationBar`. */
export function BackArrow({
  onPress,
  color = colors.newBrand,
  size = normalizeWidPx(20),
  style,
  iconStyle,
  'aria-label': label = 'Voltar',
}: BackArrowProps) {
  // Undefined in a notice: these are drawn outside every navigator.
  const navigation = useContext(NavigationContext);
  const goBack = () => {
    // The second half of a double press would take the person back from the screen beneath as well.
    if (navigation?.isFocused()) navigation.goBack();
  };
  return (
    <Touchable aria-label={label} onPress={onPress ?? goBack} style={[styles.button, style]}>
      <Icon name="arrow-back-ios-new" size={size} color={color} style={iconStyle} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44 },
});
