import type { Caret } from './types';

type Field = HTMLInputElement | HTMLTextAreaElement;

export const caret: Caret = {
  after: ({ target }) => (target as unknown as Field).selectionStart ?? undefined,
  place(field, text, position) {
    const element = field as unknown as Field;
    // React would write `text` into the field only after this, and so move the caret to the end.
    if (element.value !== text) element.value = text;
    element.setSelectionRange(position, position);
  },
};
