import { type Ref, useImperativeHandle, useRef } from 'react';
import {
  type StyleProp,
  StyleSheet,
  type TextInputInstance,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { colors, normalizeWidPx } from '@/config/theme';
import { Text } from '../text';
import { TextField } from '../textField';
import { fieldStyles } from './fieldStyles';

type InputProps = TextInputProps & {
  /** Receives the text input itself. */
  ref?: Ref<TextInputInstance>;
  label?: string;
  error?: string;
  contentContainerStyle?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
};

export function Input({ ref, label, error, style, contentContainerStyle, labelStyle, ...input }: InputProps) {
  const box = useRef<TextInputInstance>(null);
  useImperativeHandle(ref, () => box.current as TextInputInstance);

  return (
    <View style={contentContainerStyle}>
      {label ? (
        <Text
          look="label"
          accessibilityRole="text"
          onPress={() => box.current?.focus()}
          suppressHighlighting
          style={[fieldStyles.label, labelStyle]}
        >
          {label}
        </Text>
      ) : null}
      <TextField
        ref={box}
        accessibilityLabel={label}
        placeholderTextColor={colors.defaultGray20}
        {...input}
        style={[
          fieldStyles.box,
          fieldStyles.text,
          input.value ? fieldStyles.filledBox : null,
          input.editable === false && styles.notEditable,
          style,
        ]}
      />
      {error ? (
        <Text look="label" color="newBrandRed" accessibilityLiveRegion="polite" style={styles.error}>
          {error}
        </Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  notEditable: { opacity: 0.5 },
  error: {
    marginVertical: normalizeWidPx(8),
    marginLeft: normalizeWidPx(4),
  },
});
