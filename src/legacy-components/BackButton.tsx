import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { StyleSheet } from 'react-native';
import { colors } from '@/config/theme';
import { Touchable } from './Touchable';

type BackButtonProps = {
  onPress?: () => void;
  color?: string;
  /** Accepted for older screens: a pressed chevron only fades. */
  underlayColor?: string;
};

export function BackButton({ onPress, color = colors.white }: BackButtonProps) {
  return (
    <Touchable aria-label="Voltar" hitSlop={2} onPress={onPress} style={styles.button}>
      <MaterialIcons name="chevron-left" size={40} color={color} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: { paddingHorizontal: 10 },
});
