import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { StyleSheet, TouchableOpacity } from 'react-native';
import { colors } from '@/config/theme';

type BackButtonProps = {
  onPress?: () => void;
  color?: string;
  /** Accepted for older screens: a pressed chevron only fades. */
  underlayColor?: string;
};

export function BackButton({ onPress, color = colors.white }: BackButtonProps) {
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel="Voltar"
      activeOpacity={0.8}
      hitSlop={2}
      onPress={onPress}
      style={styles.button}
    >
      <MaterialIcons name="chevron-left" size={40} color={color} />
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  button: { paddingHorizontal: 10 },
});
