export type Typed = { text: string; caret: number };

/** What a person types; a mask adds and moves the rest. */
const lettersOf = (text: string) => text.toLowerCase().replace(/[^\p{L}\p{N}]/gu, '');

/** Where the caret belongs in `masked`, which a mask made of what was typed: beside the same letters and digits. */
export function caretAfterMask({ text, caret }: Typed, masked: string): number {
  if (caret >= text.length) return masked.length;
  const before = lettersOf(text.slice(0, caret));
  const after = lettersOf(text.slice(caret));
  const all = lettersOf(masked);
  // A phone number that is too long loses its end, an amount that is too short gets a zero in front.
  const hasCutEnd = all.startsWith(before) && all.length <= before.length + after.length;
  const lettersBefore = !hasCutEnd && all.endsWith(after) ? all.length - after.length : before.length;

  let position = 0;
  for (let left = lettersBefore; left > 0 && position < masked.length; position++) {
    if (lettersOf(masked.charAt(position))) left--;
  }
  return position;
}
