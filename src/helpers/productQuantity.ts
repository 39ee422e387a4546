import type { PlaceProduct } from '@/records';

export type QuantityOperation = 'increment' | 'decrement';

type QuantityStep = {
  currentQuantity: number;
  product: Pick<PlaceProduct, 'isPesavel' | 'multipleForSaleInGram'>;
  operation: QuantityOperation;
  multipleToApply?: number;
};

/** How much of a product is in stock; Infinity where the place does not count it. */
export const stockOf = ({
  controlaEstoque,
  qtdEstoque,
}: Pick<PlaceProduct, 'controlaEstoque' | 'qtdEstoque'>): number =>
  controlaEstoque && typeof qtdEstoque === 'number' && qtdEstoque >= 0 ? qtdEstoque : Number.POSITIVE_INFINITY;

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
