import { StyleSheet, Switch, View } from 'react-native';
import { Text } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';

type SwitchRowProps = {
  label: string;
  value: boolean;
  onValueChange: (value: boolean) => void;
  disabled?: boolean;
  /** Nobody knows yet how it stands. */
  isUnknown?: boolean;
};

export const SwitchRow = ({ label, value, onValueChange, disabled = false, isUnknown = false }: SwitchRowProps) => (
  <View style={styles.row}>
    <Text style={styles.label}>{label}</Text>
    <Switch
      aria-label={label}
      value={value}
      disabled={disabled || isUnknown}
      onValueChange={onValueChange}
      trackColor={{ true: colors.brand20, false: colors.defaultGray20 }}
      thumbColor={colors.white}
      {...BROWSER_COLOUR}
      style={isUnknown && styles.unknown}
    />
  </View>
);

/** Of the thumb of a switch that is on; phones take the one above for both. */
const BROWSER_COLOUR = { activeThumbColor: colors.white };

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: normalizeWidPx(16),
    minHeight: normalizeWidPx(50),
  },
  label: { flex: 1 },
  unknown: { opacity: 0.5 },
});
