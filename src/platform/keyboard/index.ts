/*
 * Hands the app's keyboard calls to React Native; its "did" events tell listeners after the
 * keyboard has moved.
 */
import { Keyboard } from 'react-native';
import type { KeyboardMonitor } from './types';

export const keyboard: KeyboardMonitor = {
  isVisible: () => Keyboard.isVisible(),
  addListener: (event, listener) =>
    Keyboard.addListener(event === 'show' ? 'keyboardDidShow' : 'keyboardDidHide', () => listener()),
  dismiss: () => Keyboard.dismiss(),
  dismissOnDrag: { keyboardDismissMode: 'on-drag' },
};
