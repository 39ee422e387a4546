import { getPedidoStatusData } from './orderStatus';

test.each([
  ['CANCELADO_PAGAMENTO_EXPIRADO', '', 'CANCELADO'],
  ['cancelado pela loja', 'SEPARACAO', 'CANCELADO'],
  ['EM_PRODUCAO', 'SEPARACAO', 'EM_SEPARACAO'],
  ['EM_PRODUCAO', 'PRODUCAO', 'EM_PRODUCAO'],
  ['EM_PRODUCAO', undefined, 'EM_PRODUCAO'],
  ['EM_SEPARACAO', 'PRODUCAO', 'EM_SEPARACAO'],
  ['A_CAMINHO', 'SEPARACAO', 'A_CAMINHO'],
  ['EM_ORBITA', '', undefined],
  [undefined, '', undefined],
])('%s at a place of type "%s" is shown as %s', (status, placeOrderType, sigla) => {
  expect(getPedidoStatusData(status, placeOrderType)?.sigla).toBe(sigla);
});
