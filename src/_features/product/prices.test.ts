import type { CartProduct, PlaceProduct, Variation } from '@/records';
import { calculateProductPrices, startingQuantity } from './prices';
import { initialSelection, toggleOption } from './variations/selection';

function withAllChosen(tipoCalculo: string, preco: number, ...optionPrices: number[]) {
  const variation = {
    _id: 'v',
    escolhaMin: 0,
    escolhaMax: -1,
    tipoCalculo,
    opcoes: optionPrices.map((price, at) => ({ _id: `o${at}`, nome: `${at}`, preco: price, status: 'ATIVO' })),
  } as Variation;
  const product = { preco, variacoes: [variation] } as PlaceProduct;
  const selection = variation.opcoes.reduce(
    (chosen, option) => toggleOption(chosen, option, variation),
    initialSelection(product),
  );
  return { product, selection };
}

test.each([
  ['MAIOR_VALOR', 30, [5, 8], 2, { variationsPrice: 8, unitPrice: 38, totalPrice: 76 }],
  ['SOMA_TOTAL', 30, [5, 8], 2, { variationsPrice: 13, unitPrice: 43, totalPrice: 86 }],
  ['SOMA_TOTAL', 19.9, [], 3, { variationsPrice: 0, unitPrice: 19.9, totalPrice: 59.7 }],
])('%s on R$ %d with %j, %d times', (tipoCalculo, preco, optionPrices, quantity, prices) => {
  const { product, selection } = withAllChosen(tipoCalculo, preco, ...optionPrices);
  expect(calculateProductPrices(product, selection, quantity)).toEqual(prices);
});

test('options of a product by weight are paid once', () => {
  const { product, selection } = withAllChosen('SOMA_TOTAL', 10.99, 2);
  const prices = calculateProductPrices({ ...product, isPesavel: true }, selection, 0.35);
  expect(prices.unitPrice).toBe(10.99);
  expect(prices.totalPrice).toBeCloseTo(5.85, 5);
});

test.each([
  ['a market starts from its least weight', true, undefined, 0.5],
  ['a food place starts from one', false, undefined, 1],
  ['a line that is changed keeps its own', true, 2.25, 2.25],
])('%s', (_, isUniqueBaseActive, quantidade, quantity) => {
  const product = { isPesavel: true, qtMinimumForSaleInGram: 500 } as PlaceProduct;
  const line = quantidade ? ({ quantidade } as CartProduct) : undefined;
  expect(startingQuantity(product, { isUniqueBaseActive }, line)).toBe(quantity);
});
