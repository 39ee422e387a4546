import type { ComponentProps } from 'react';
import { KeyboardAvoidingView } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';

/** The app's screens begin below the status bar; the keyboard's position is counted from the top of the phone. */
const ABOVE_SCREENS = initialWindowMetrics?.insets.top ?? 0;

type KeyboardFrameProps = Omit<ComponentProps<typeof KeyboardAvoidingView>, 'behavior' | 'keyboardVerticalOffset'>;

/**
 * Ends where the keyboard begins, so that what stands at the lower edge of a screen can be seen and pressed while a person
 * types. Dialogs don't need it: their window does the same.
 */
export const KeyboardFrame = (frame: KeyboardFrameProps) => (
  <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={ABOVE_SCREENS} {...frame} />
);
