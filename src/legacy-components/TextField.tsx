import type { Ref } from 'react';
import { StyleSheet, TextInput, type TextInputInstance, type TextInputProps } from 'react-native';

type TextFieldProps = TextInputProps & { ref?: Ref<TextInputInstance> };

/** What every field of both kits is typed in: the toolkit's text input, which so behaves in a browser as on phones. */
export function TextField({ style, ...input }: TextFieldProps) {
  return (
    <TextInput
      // A press here is none of what lies around the field, such as an area that puts the keyboard away.
      onStartShouldSetResponder={() => true}
      {...input}
      style={[styles.frameless, style]}
    />
  );
}

const styles = StyleSheet.create({
  // The caret shows where the person types.
  frameless: { outlineStyle: 'solid', outlineWidth: 0 },
});
