import { type ProductVariationsMap, selectedOptions } from '@/catalogue/products/productRules';
import { roundToCents } from '@/helpers';
import type { CartProduct, PlaceProduct, PlaceRecord, Reais, Variation } from '@/records';

export type ProductPrices = {
  /** With its options, unless the product is sold by weight. */
  unitPrice: Reais;
  /** Of the chosen options. */
  variationsPrice: Reais;
  totalPrice: Reais;
};

function priceOf(variation: Variation, selection: ProductVariationsMap): Reais {
  const prices = selectedOptions(variation, selection).map(({ preco }) => preco);
  if (variation.tipoCalculo === 'SOMA_TOTAL') return prices.reduce((sum, price) => sum + price, 0);
  if (variation.tipoCalculo === 'MAIOR_VALOR') return Math.max(0, ...prices);
  return 0;
}

/** `quantity` is in kilograms for a product by weight, whose options are paid once and not by the kilogram. */
export function calculateProductPrices(
  { preco, isPesavel, variacoes = [] }: PlaceProduct,
  selection: ProductVariationsMap,
  quantity: number,
): ProductPrices {
  const variationsPrice = variacoes.reduce((sum, variation) => sum + priceOf(variation, selection), 0);
  return isPesavel
    ? { unitPrice: preco, variationsPrice, totalPrice: roundToCents(preco * quantity) + variationsPrice }
    : {
        unitPrice: preco + variationsPrice,
        variationsPrice,
        totalPrice: roundToCents((preco + variationsPrice) * quantity),
      };
}

/** The quantity that the screen starts with. A market has a least weight for some goods. */
export function startingQuantity(
  { isPesavel, qtMinimumForSaleInGram }: PlaceProduct,
  { isUniqueBaseActive }: Partial<Pick<PlaceRecord, 'isUniqueBaseActive'>>,
  line?: CartProduct,
): number {
  if (line) return line.quantidade || 1;
  return isUniqueBaseActive && isPesavel && qtMinimumForSaleInGram ? qtMinimumForSaleInGram / 1000 : 1;
}
