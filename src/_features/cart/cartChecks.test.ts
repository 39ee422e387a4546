import type { CartProduct } from '@/records';
import { hasUnavailableProducts, isMinimumOrderReached, isWorthCoupon } from './cartChecks';

const FEW = { produtoControlaEstoque: true, produtoQtdEstoque: 2, produtoStatus: 'ATIVO' } as const;

test.each<[string, Partial<CartProduct>, boolean]>([
  ['is there', { isDisponivel: true }, false],
  ['is lacking', { isDisponivel: false }, true],
  ['has an option that is lacking', { hasVariacaoOrOpcaoIndisponivel: true }, true],
  ['asks for all there is', { ...FEW, quantidade: 2 }, false],
  ['asks for more than there is', { ...FEW, quantidade: 3 }, true],
  ['asks for more of what is not counted', { ...FEW, quantidade: 3, produtoControlaEstoque: false }, false],
  ['asks for more of what has a stock below 0', { ...FEW, quantidade: 3, produtoQtdEstoque: -1 }, false],
  ['asks for more of what has an unknown stock', { ...FEW, quantidade: 3, produtoQtdEstoque: undefined }, false],
  ['asks for more of what is not on sale', { ...FEW, quantidade: 3, produtoStatus: 'INATIVO' }, false],
])('a cart whose line %s holds back the order: %s', (_name, line, expected) => {
  expect(hasUnavailableProducts({ produtos: [{ quantidade: 1, ...line } as CartProduct] })).toBe(expected);
});

test.each([
  [0, 0.1 + 0.2, true],
  [0.3, 0.1 + 0.2, true],
  [59.7, 19.9 * 3, true],
  [20, 19.99, false],
  [20, 20, true],
])('a minimum of %s is reached by products for %s: %s', (pedidoMinimo, precoTotal, expected) => {
  expect(isMinimumOrderReached({ pedidoMinimo }, { precoTotal })).toBe(expected);
  expect(isWorthCoupon({ precoTotal }, { minimumValueOfShoppingCart: pedidoMinimo })).toBe(expected);
});
