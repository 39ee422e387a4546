import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { StyleSheet } from 'react-native';
import { colors, normalizeWidPx } from '@/config/theme';
import { IOS } from './barMeasures';
import { Touchable } from './Touchable';

type BackButtonProps = {
  onPress?: () => void;
  color?: string;
  /** Accepted for older screens: a pressed chevron only fades. */
  underlayColor?: string;
};

export function BackButton({ onPress, color = colors.white }: BackButtonProps) {
  return (
    <Touchable aria-label="Voltar" hitSlop={10} onPress={onPress} style={styles.button}>
      <MaterialIcons name="arrow-back-ios-new" size={normalizeWidPx(24)} color={color} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  // Where the kit's title bar has it.
  button: { paddingLeft: normalizeWidPx(16) - IOS.navigationBar.paddingLeft, paddingRight: 10 },
});
