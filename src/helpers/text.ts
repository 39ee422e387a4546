export const capitalizeFirstLetter = (text: string): string =>
  text.charAt(0).toUpperCase() + text.slice(1).toLowerCase();

/** Every word with a capital; a text with a missing word (two blanks in a row, one at an end) stays as it is. */
export function capitalize<Text extends string | null | undefined>(text: Text): Text | string {
  const words = text?.split(' ') ?? [];
  return words.length > 0 && words.every(Boolean) ? words.map(capitalizeFirstLetter).join(' ') : text;
}

/** Every word with a capital. Its other letters stay, which an iPhone makes small where a style asks for capitals. */
export const raiseInitials = (text = ''): string =>
  text.replace(/(^|[\s(/-])[^\s(/-]/g, (initial) => initial.toUpperCase());

/** Joins the parts that are there: a missing one leaves no separator. */
export const joined = (separator: string, ...parts: (string | false | undefined)[]): string =>
  parts.filter(Boolean).join(separator);
