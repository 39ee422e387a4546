import { StyleSheet, View } from 'react-native';
import { Button, InputRadio, Text, Touchable } from '@/_components';
import { colors, normalizeWidPx, touchHeight } from '@/config/theme';

type ReasonPickerProps = {
  reasons: readonly { value: string; text: string }[];
  /** The `value` of a reason; empty while none is chosen. */
  selected: string;
  onSelect: (value: string) => void;
  onContinue: () => void;
};

/** What the person wants to talk about: the content of a sheet. */
export const ReasonPicker = ({ reasons, selected, onSelect, onContinue }: ReasonPickerProps) => (
  <View style={styles.picker}>
    <View style={styles.heading}>
      <Text look="title" color="brand20" accessibilityRole="header" style={styles.centred}>
        Sobre o que você deseja falar?
      </Text>
      <Text style={styles.centred}>Selecione o motivo do seu contato</Text>
    </View>
    {reasons.map(({ value, text }) => (
      <Touchable
        key={value}
        accessibilityRole="radio"
        aria-checked={value === selected}
        aria-label={text}
        onPress={() => onSelect(value)}
        style={[styles.reason, value === selected && styles.selected]}
      >
        <Text style={styles.text}>{text}</Text>
        <InputRadio selected={value === selected} />
      </Touchable>
    ))}
    <Button textOne="continuar" disabled={!selected} onPress={onContinue} style={styles.button} />
  </View>
);

const styles = StyleSheet.create({
  picker: { gap: normalizeWidPx(10) },
  heading: { gap: normalizeWidPx(6), marginBottom: normalizeWidPx(8) },
  centred: { textAlign: 'center' },
  reason: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalizeWidPx(8),
    minHeight: touchHeight(48),
    paddingHorizontal: normalizeWidPx(16),
    borderWidth: 1,
    borderColor: colors.defaultGray90,
    borderRadius: normalizeWidPx(8),
  },
  selected: { borderWidth: 2, borderColor: colors.brand20 },
  text: { flex: 1 },
  button: { marginTop: normalizeWidPx(10) },
});
