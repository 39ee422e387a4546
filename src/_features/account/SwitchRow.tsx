import { StyleSheet } from 'react-native';
import { SwitchMark, Text, Touchable } from '@/_components';
import { normalizeWidPx, touchHeight } from '@/config/theme';

type SwitchRowProps = {
  label: string;
  value: boolean;
  onValueChange: (value: boolean) => void;
  disabled?: boolean;
  /** The switch's state has not loaded, or could not be loaded. */
  isUnknown?: boolean;
};

export const SwitchRow = ({ label, value, onValueChange, disabled = false, isUnknown = false }: SwitchRowProps) => (
  <Touchable
    accessibilityRole="switch"
    aria-label={label}
    aria-checked={value}
    activeOpacity={1}
    disabled={disabled || isUnknown}
    onPress={() => onValueChange(!value)}
    style={[styles.row, isUnknown && styles.unknown]}
  >
    <Text style={styles.label}>{label}</Text>
    <SwitchMark isOn={value} />
  </Touchable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidPx(16), minHeight: touchHeight(50) },
  label: { flex: 1 },
  unknown: { opacity: 0.5 },
});
