/*
 * A checkbox with a label beside it, both calling the same onToggle; the parent holds the state.
 */
import { StyleSheet, View } from 'react-native';
import { Text, Touchable } from '@/_components';
import { InputCheckbox } from '@/_components/inputCheckbox';
import { normalizeWidPx } from '@/config/theme';

type WithoutNumberBoxProps = { isWithoutNumber: boolean; onToggle: () => void };

/**
 * The label is hidden from screen readers and can't be focused, because the box already carries
 * the same name and would otherwise be met twice.
 */
export const WithoutNumberBox = ({ isWithoutNumber, onToggle }: WithoutNumberBoxProps) => (
  <View style={styles.row}>
    <InputCheckbox aria-label="Sem número" size="sm" selected={isWithoutNumber} onPress={onToggle} />
    <Touchable aria-hidden focusable={false} hitSlop={{ top: 12, bottom: 12 }} onPress={onToggle}>
      <Text look="label">Sem número</Text>
    </Touchable>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidPx(6) },
});
