import type { ScrollViewProps } from 'react-native';

export interface KeyboardMonitor {
  isVisible(): boolean;
  addListener(event: 'show' | 'hide', listener: () => void): { remove(): void };
  dismiss(): void;
  /** For a scroll view: the finger that drags it puts the keyboard away. */
  dismissOnDrag: Pick<ScrollViewProps, 'keyboardDismissMode' | 'onTouchMove'>;
}
// index exports: keyboard. Browser: up while a text field has the focus
