import type { Pedido } from '@/records';
import { toOrderOnShow } from './orderOnShow';

beforeEach(() => jest.useFakeTimers({ now: new Date('2027-01-05T15:00:00.000Z') }));
afterEach(() => jest.useRealTimers());

const derived = (order: Partial<Pedido>) => toOrderOnShow(order as Pedido);

test('the time to pay is over once it has passed, and is told in the time of the marketplace', () => {
  expect(derived({ pagamentoExpiraEm: '2027-01-05T15:00:00.000Z' })).toMatchObject({
    pagamentoExpiraEmIsSameOrAfter: true,
    pedidoPagamentoExpiraAt: '12:00',
  });
  expect(derived({ pagamentoExpiraEm: '2027-01-05T14:59:59.000Z' }).pagamentoExpiraEmIsSameOrAfter).toBe(false);
  expect(derived({})).toMatchObject({ pagamentoExpiraEmIsSameOrAfter: true, pedidoPagamentoExpiraAt: '' });
});

test('hours since the delivery are whole ones, and the first cancellation gives the reason', () => {
  expect(derived({ horarioEntregue: '2027-01-05T02:00:01.000Z' }).quantidadeHorasEntregue).toBe(12);
  const eventos = [{ evento: 'PEDIDO_CANCELADO', observacao: 'Faltou luz' }, { evento: 'PEDIDO_CANCELADO' }];
  expect(derived({ eventos })).toMatchObject({
    quantidadeHorasEntregue: 0,
    pedidoCanceladoManagerObservacao: 'Faltou luz',
  });
});
