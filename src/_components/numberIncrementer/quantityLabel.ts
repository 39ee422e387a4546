/** A count as it is; a weight in kilograms from 1 kg on, below that in grams. */
export function quantityLabel(value: number, isProductWeighable: boolean): string {
  if (!isProductWeighable) {
    return String(value);
  }
  return value >= 1 ? `${value}kg` : `${Math.round(value * 1000)}g`;
}
