import { productQuantityIncrementer, type QuantityOperation } from './productQuantity';

const unit = {};
const byWeight = { isPesavel: true, multipleForSaleInGram: 250 };
const byKilogram = { isPesavel: true, multipleForSaleInGram: null };

test.each<[object, number, QuantityOperation, number, number]>([
  [unit, 1, 'increment', 1, 2],
  [unit, 1, 'decrement', 2, -1],
  [byWeight, 0.5, 'increment', 1, 0.75],
  [byWeight, 0.75, 'decrement', 3, 0],
  [byKilogram, 0.3, 'increment', 2, 2.3],
  [{ isPesavel: true, multipleForSaleInGram: 100 }, 0.2, 'increment', 1, 0.3],
])('%j from %d by one %s of %d step(s) gives %d', (product, currentQuantity, operation, multipleToApply, expected) => {
  expect(productQuantityIncrementer({ currentQuantity, product, operation, multipleToApply })).toBe(expected);
});
