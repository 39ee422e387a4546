import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { InputTextArea, Text, Touchable } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';

type CartNoteProps = { value: string; onChange: (text: string) => void };

/** What the person wants to tell the place. */
export function CartNote({ value, onChange }: CartNoteProps) {
  const [isOpen, setIsOpen] = useState(value !== '');
  if (!isOpen) {
    return (
      <Touchable onPress={() => setIsOpen(true)} style={styles.button}>
        <Text look="name" color="brand20">
          adicionar observação
        </Text>
      </Touchable>
    );
  }
  return (
    <InputTextArea
      autoFocus={value === ''}
      clearButtonMode="while-editing"
      height={normalizeWidPx(70)}
      maxLength={100}
      onChangeText={onChange}
      placeholder="Ex.: Por favor tocar a campanhia"
      value={value}
    />
  );
}

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 44,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.defaultGray90,
  },
});
