import type { OrderProductLine, Pedido, ProductSuggestion, ProposedProduct } from '@/records';
import {
  choicesAmong,
  differencePaidOf,
  holdsReplacements,
  makeConfirmReplacementsPayload,
  makeNewArrayOfProductsBeingUsedAsReplacement,
  orderPricesWith,
  validateIfOrderSuggestionsHasProductNotSelected,
} from './replacementChoices';

const proposal = (members: Partial<ProposedProduct>) => ({ _id: 'p1', nome: 'Arroz', preco: 3.99, ...members });
const missing = (_id: string, ...productsSuggested: ProposedProduct[]) =>
  ({ product: { _id }, productsSuggested }) as ProductSuggestion;
const entry = (_id: string, quantidade = 1, preco = 3.99) => ({ _id, quantidade, preco });

test('what was changed last stands at the end, undoes a cancellation, and leaves at nothing', () => {
  const changed = (list: ReturnType<typeof entry>[] | null, newProductReplacementQuantity: number) =>
    makeNewArrayOfProductsBeingUsedAsReplacement({
      newProductReplacementQuantity,
      productToUseAsReplacement: proposal({}),
      arrayOfProductsBeingUsedAsReplacement: list,
    });
  expect(changed([entry('p1'), entry('p2')], 2)).toEqual([entry('p2'), entry('p1', 2)]);
  expect(changed(null, 1)).toEqual([entry('p1')]);
  expect(changed([entry('p1')], 0)).toEqual([]);
});

const ORDER = {
  precoProdutos: 50,
  precoTotal: 60.5,
  entrega: { isRetirada: false, preco: 5 },
  isTaxService: true,
  taxServiceInfo: { type: 'PERCENTAGE', value: 10 },
  priceBeforeSeparation: 70.4,
} as Pedido;

const COUPON = { valueOfDiscountCoupon: 10 };

test.each<[string, Pedido, Parameters<typeof orderPricesWith>[1], number, number, number]>([
  ['nothing chosen', ORDER, { a: [], b: null }, 60.5, 50, -9.9],
  ['a cheap one twice', ORDER, { a: [entry('p1', 2)] }, 69.28, 57.98, -1.12],
  ['a dear one', ORDER, { a: [entry('p1', 1, 30)], b: null }, 93.5, 80, 23.1],
  ['by weight, without a fee', { ...ORDER, isTaxService: false }, { a: [entry('p1', 0.333, 10)] }, 63.83, 53.33, -6.57],
  ['a coupon, which lowers both prices', { ...ORDER, cupomPedido: COUPON }, { a: null }, 60.5, 50, -9.9],
  ['nothing left', { ...ORDER, precoProdutos: 0, precoTotal: 5.5 }, { a: null }, 5.5, 0, -70.4],
  [
    'nothing left, and a coupon',
    { ...ORDER, precoProdutos: 0, precoTotal: 5.5, cupomPedido: COUPON },
    { a: null },
    5.5,
    0,
    -60.4,
  ],
  [
    'cashback that exceeds what is left',
    { ...ORDER, cashbackPedido: { transactionType: 'Executada', totalValueCashbackUsed: 65 } },
    { a: null },
    60.5,
    50,
    -5.4,
  ],
])('with %s the order costs what the person sees', (_name, order, choices, total, subtotal, difference) => {
  const prices = orderPricesWith(order, choices);
  expect(prices.total).toBeCloseTo(total, 6);
  expect(prices.subtotal).toBeCloseTo(subtotal, 6);
  expect(differencePaidOf(order, prices)).toBe(difference);
});

test('of earlier choices only those count that the order still offers, at the price now shown', () => {
  const now = [
    missing('a', proposal({ preco: 4.5 })),
    missing('b', proposal({ qtdEstoque: 1 })),
    missing('c'),
    missing('d'),
    missing('e', proposal({ qtdEstoque: -1 })),
  ];
  const stored = {
    gone: [entry('p1')],
    c: null,
    b: [entry('p1', 2)],
    a: [entry('p9'), entry('p1', 2)],
    e: [entry('p1', 2)],
  };
  expect(choicesAmong(now, stored)).toEqual({
    a: [entry('p1', 2, 4.5)],
    b: [],
    c: null,
    d: [],
    e: [entry('p1', 2)],
  });
});

test('whoever decides nothing about a product is asked, and one that is cancelled is decided', () => {
  const productsWithSuggestions = [missing('a'), missing('b'), missing('c'), missing('d')];
  const productsReplacements = { a: [], b: null, c: [entry('p1')] };
  const { productsNotSelected } = validateIfOrderSuggestionsHasProductNotSelected({
    productsWithSuggestions,
    productsReplacements,
  });
  expect(productsNotSelected.map(({ product }) => product._id)).toEqual(['a', 'd']);

  const payment = { paymentMethod: 'DINHEIRO', changeValue: 0 };
  expect(makeConfirmReplacementsPayload({ order: { totalPrice: 69.2799999 }, productsReplacements, payment })).toEqual({
    canceledProductsIds: ['a', 'b'],
    replacedProducts: { c: [entry('p1')] },
    payment,
    precoTotal: 69.28,
  });
});

test('a confirmed order tells by its lines, which need not name their products, whose choices it got', () => {
  const line = (nome: string, quantidade: number) => ({ nome, quantidade }) as OrderProductLine;
  const before = {
    produtos: [line('Arroz', 1)],
    productsSuggestions: [missing('a', proposal({}), proposal({ _id: 'p2', nome: 'Feijão' }))],
  };
  const holds = (...produtos: OrderProductLine[]) =>
    holdsReplacements({ produtos }, before, { replacedProducts: { a: [entry('p1', 2)] } } as never);
  expect(holds(line('Arroz', 1), line('Arroz', 2))).toBe(true);
  expect(holds(line('Arroz', 1))).toBe(false);
  expect(holds(line('Arroz', 1), line('Arroz', 2), line('Feijão', 1))).toBe(false);
});
