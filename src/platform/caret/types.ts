import type { TextInputChangeEvent, TextInputInstance } from 'react-native';

/** The place in a field where the next letter goes. */
export interface Caret {
  /** Where the person's typing left it. */
  after(change: TextInputChangeEvent): number | undefined;
  /** Puts the caret into `text`, which is what the field shows from now on. */
  place(field: TextInputInstance, text: string, position: number): void;
}
// index exports: caret
