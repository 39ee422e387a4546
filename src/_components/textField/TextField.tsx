import { type Ref, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react';
import {
  Platform,
  StyleSheet,
  TextInput,
  type TextInputChangeEvent,
  type TextInputInstance,
  type TextInputProps,
  type TextInputSelectionChangeEvent,
} from 'react-native';
import { caret } from '@/platform/caret';
import { caretAfterMask, type Typed } from './caretAfterMask';

type TextFieldProps = TextInputProps & {
  ref?: Ref<TextInputInstance>;
  /** For an amount, whose digits come in from the right: the caret goes to the end, wherever the field was tapped. */
  isFilledFromRight?: boolean;
};

/**
 * The text input in every field of both kits. It behaves in a browser as on phones. Where the owner changes what was
 * typed, as a mask does, the caret stays beside the same letters.
 */
export function TextField({ ref, style, isFilledFromRight, onChange, onSelectionChange, ...input }: TextFieldProps) {
  const field = useRef<TextInputInstance>(null);
  useImperativeHandle(ref, () => field.current as TextInputInstance, []);
  const [typed, setTyped] = useState<Typed>();

  useLayoutEffect(() => {
    const { value } = input;
    if (typed && value !== undefined && value !== typed.text) {
      caret.place(field.current as TextInputInstance, value, caretAfterMask(typed, value));
    }
  }, [typed]);

  const handleChange = (event: TextInputChangeEvent) => {
    const position = caret.after(event);
    setTyped(position === undefined ? undefined : { text: event.nativeEvent.text, caret: position });
    onChange?.(event);
  };

  const handleSelectionChange = (event: TextInputSelectionChangeEvent) => {
    const { start, end } = event.nativeEvent.selection;
    const { value = '' } = input;
    // A selection stays: the person is about to replace it.
    const isAstray = isFilledFromRight && start === end && end < value.length;
    if (isAstray) caret.place(field.current as TextInputInstance, value, value.length);
    onSelectionChange?.(event);
  };

  return (
    <TextInput
      allowFontScaling={false}
      // The field keeps its presses from the views around it: one of them may put the keyboard away.
      onStartShouldSetResponder={() => true}
      // In a browser a text input does not call `onPressIn` by itself.
      onResponderGrant={Platform.OS === 'web' ? (input.onPressIn as (event: unknown) => void) : undefined}
      {...input}
      ref={field}
      onChange={handleChange}
      onSelectionChange={handleSelectionChange}
      style={[styles.frameless, style]}
    />
  );
}

const styles = StyleSheet.create({
  // No outline: the caret shows where the person types. No padding: Android would add one of its own.
  frameless: { outlineStyle: 'solid', outlineWidth: 0, padding: 0 },
});
