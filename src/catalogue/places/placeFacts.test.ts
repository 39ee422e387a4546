import type { PlaceRecord } from '@/records';
import { closedState, takesCards } from './placeFacts';

test.each([
  [['DINHEIRO', 'VISA_CREDITO'], true],
  [['visa_debito'], true],
  [['DINHEIRO', 'PIX_CARTEIRAS_DIGITAIS'], false],
  [undefined, false],
])('%j on delivery means a card: %s', (formasPagamento, answer) => {
  expect(takesCards({ formasPagamento })).toBe(answer);
});

test.each<[string, Partial<PlaceRecord>, ReturnType<typeof closedState>]>([
  ['an open place', { isAberto: true }, null],
  [
    'a closed one',
    { isAberto: false, proximaAbertura: 'SEG 08:00' },
    { placeStatus: 'FECHADO', nextOpenTime: 'abre seg 08:00', acceptsOrderWhileClosed: false },
  ],
  [
    'a closed one that takes orders',
    { isAberto: false, aceitaPedidosFechado: true, proximaAbertura: '' },
    { placeStatus: 'FECHADO', nextOpenTime: '', acceptsOrderWhileClosed: true },
  ],
  [
    'one that is still to come',
    { isAberto: false, isEmBreve: true, aceitaPedidosFechado: true, proximaAbertura: '18:00' },
    { placeStatus: 'EM BREVE', nextOpenTime: '', acceptsOrderWhileClosed: false },
  ],
])('%s', (_name, place, state) => {
  expect(closedState(place as PlaceRecord)).toEqual(state);
});
