import type { ComponentProps } from 'react';
import { KeyboardAvoidingView } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';

/** Screens begin below the phone's status bar, while the keyboard says where it is on the whole screen. */
const ABOVE_SCREENS = initialWindowMetrics?.insets.top ?? 0;

type KeyboardFrameProps = Omit<ComponentProps<typeof KeyboardAvoidingView>, 'behavior' | 'keyboardVerticalOffset'>;

/**
 * Ends where the keyboard begins, so that what stands at the lower edge of a screen can be seen and pressed while a person
 * types. A dialog's window does so by itself.
 */
export const KeyboardFrame = (frame: KeyboardFrameProps) => (
  <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={ABOVE_SCREENS} {...frame} />
);
