/*
 * Reads and places the caret through React Native's own field.
 */
import type { Caret } from './types';

export const caret: Caret = {
  after: ({ nativeEvent }) => nativeEvent.selection?.start,
  place: (field, _text, position) => field.setSelection(position, position),
};
