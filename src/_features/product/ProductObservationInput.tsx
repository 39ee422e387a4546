import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { InputTextArea, Text } from '@/_components';
import { normalizeWidPx } from '@/config/theme';

type ProductObservationInputProps = {
  value: string;
  onChange: (text: string) => void;
  /** Called with the text after a pause in the typing, even when the screen was left meanwhile. */
  onSettled?: (text: string) => void;
};

const PAUSE = 1000;

export function ProductObservationInput({ value, onChange, onSettled }: ProductObservationInputProps) {
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined);
  const change = (text: string) => {
    onChange(text);
    clearTimeout(pause.current);
    pause.current = setTimeout(() => onSettled?.(text), PAUSE);
  };
  return (
    <View style={styles.note}>
      <Text role="heading" look="title" face="montserratRegular" style={styles.title}>
        <Text face="montserratBold">alguma</Text> observação?
      </Text>
      <InputTextArea
        aria-label="alguma observação?"
        autoCorrect={false}
        height={normalizeWidPx(70)}
        maxLength={100}
        onChangeText={change}
        placeholder="Exemplo: Gostaria de uma banana mais madura..."
        returnKeyType="done"
        submitBehavior="blurAndSubmit"
        value={value}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  note: { paddingTop: normalizeWidPx(20) },
  // Beside the counter, which stands at the right.
  title: { position: 'absolute', top: normalizeWidPx(14) },
});
