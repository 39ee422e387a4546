/** 4.5 becomes "4,5"; null, which draws nothing, when there is no number. */
export function numberLabel(value: number | string | null | undefined, decimals = 1): string | null {
  const number = Number.parseFloat(String(value));
  return Number.isNaN(number) ? null : number.toFixed(decimals).replace('.', ',');
}

/** From 10 to 7.5 is "-25%". */
export function discountPercentageLabel(oldPrice: number, newPrice: number): string {
  return `-${numberLabel(Math.round(100 - (newPrice / oldPrice) * 100), 0)}%`;
}

/** A weight in kilograms: "1,5kg", and below one kilogram "500g". */
export function productWeightLabel(weight: number): string {
  if (weight < 1) return `${Math.round(weight * 1000)}g`;
  // Weights are added up in steps, which leaves 1.2000000000000002 and the like.
  return `${Number(weight.toPrecision(12))}kg`.replace('.', ',');
}

export const isNumber = (value: unknown): value is number => typeof value === 'number';
