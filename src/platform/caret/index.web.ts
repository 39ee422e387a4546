import type { Caret } from './types';

type Field = HTMLInputElement | HTMLTextAreaElement;

export const caret: Caret = {
  after: ({ target }) => (target as unknown as Field).selectionStart ?? undefined,
  place(field, text, position) {
    const element = field as unknown as Field;
    // A text that the owner did not take is put back only later, and that moves the caret to the end.
    if (element.value !== text) element.value = text;
    element.setSelectionRange(position, position);
  },
};
