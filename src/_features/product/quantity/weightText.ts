const inKilograms = (kilograms: number): string => `${kilograms.toFixed(3).replace('.', ',')} kg`;

/** "1,500 kg", and below one kilogram "300 g". */
export const weightText = (kilograms: number): string =>
  kilograms >= 1 ? inKilograms(kilograms) : `${(kilograms * 1000).toFixed(0)} g`;

/** What stands in brackets behind a total: " (3)", " (0,500 kg)", and nothing for one. */
export function quantityInBrackets(quantity: number, isPesavel: boolean | undefined): string {
  if (quantity === 1) return '';
  return ` (${isPesavel ? inKilograms(quantity) : quantity})`;
}
