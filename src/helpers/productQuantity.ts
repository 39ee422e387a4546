import type { PlaceProduct } from '@/records';

export type QuantityOperation = 'increment' | 'decrement';

type QuantityStep = {
  currentQuantity: number;
  product: Pick<PlaceProduct, 'isPesavel' | 'multipleForSaleInGram'>;
  operation: QuantityOperation;
  multipleToApply?: number;
};

/** The next quantity of a product, in units, or in kilograms when it is sold by weight; it knows no bounds. */
export function productQuantityIncrementer({
  currentQuantity,
  product,
  operation,
  multipleToApply = 1,
}: QuantityStep): number {
  const direction = operation === 'increment' ? 1 : -1;
  // Whole grams: fractions of a kilogram would not add up.
  const scale = product.isPesavel ? 1000 : 1;
  const step = product.isPesavel ? product.multipleForSaleInGram || 1000 : 1;
  const quantity = (currentQuantity * scale + direction * step * multipleToApply) / scale;
  return Math.round(quantity * 1000) / 1000;
}
