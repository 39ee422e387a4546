import { NavigationContext } from '@react-navigation/native';
import { act, render, screen, userEvent } from '@testing-library/react-native';
import type { OrderListEntry } from '@/records';
import { type AppStore, setupStore } from '@/store';
import { inApp } from '@/testing/inApp';
import { openStore, sharedMarketplace, signIn } from '@/testing/marketplace';
import { MeusPedidosScreen } from './MeusPedidosScreen';
import { PedidoItemLista } from './PedidoItemLista';

const show = (store: AppStore, content = <MeusPedidosScreen />) =>
  render(<NavigationContext.Provider value={{} as never}>{content}</NavigationContext.Provider>, inApp(store));

describe('the orders tab', () => {
  const sandbox = sharedMarketplace();

  test('fills as soon as a guest has signed in', async () => {
    const store = openStore();
    show(store);
    expect(screen.getByText('Seus pedidos aparecerão aqui')).toBeTruthy();
    await act(() => signIn(store, sandbox, '0013'));
    expect(await screen.findByText('UM1301')).toBeTruthy();
  });

  test('does not say that there are no orders when they did not come', async () => {
    const store = openStore();
    await signIn(store, sandbox, '0013');
    sandbox.rules.add({ path: '/pedidos/usuario/*/minimal/pagined', status: 500 });
    show(store);
    await userEvent.press(await screen.findByText('recarregar'));
    expect(await screen.findByText('UM1301')).toBeTruthy();
  });

  test('does not wait for orders that an empty page has denied, whatever their total', async () => {
    const store = openStore();
    await signIn(store, sandbox, '0013');
    const body = { r: true, data: { data: [], totalCount: 25 } };
    sandbox.rules.add({ path: '/pedidos/usuario/*/minimal/pagined', body });
    show(store);
    expect(await screen.findByText('Seus pedidos aparecerão aqui')).toBeTruthy();
  });
});

const DAY = 24 * 60 * 60_000;
const evaluation = (status: string, age: number, notaFinal?: number) =>
  ({ status, notaFinal, createdAt: new Date(Date.now() - age).toISOString() }) as OrderListEntry['avaliacao'];

test.each<[string, Partial<OrderListEntry>, string | RegExp, boolean]>([
  ['not paid yet', { status: 'PAGAMENTO_PENDENTE' }, 'pagamento pendente', true],
  ['not paid yet', { status: 'PAGAMENTO_PENDENTE' }, 'ABC123', false],
  ['being paid', { status: 'PROCESSANDO_PAGAMENTO' }, 'autorizando pagamento', true],
  ['to be rated', { avaliacao: evaluation('TICKET', 15 * DAY - 60_000) }, 'AVALIE AGORA', true],
  ['to be rated too late', { avaliacao: evaluation('TICKET', 15 * DAY) }, 'AVALIE AGORA', false],
  ['too small to be rated', { precoTotal: 5.99, avaliacao: evaluation('TICKET', 0) }, 'AVALIE AGORA', false],
  ['that was rated', { avaliacao: evaluation('MODERACAO', 0, 4.5) }, '4,5', true],
  ['with 8 messages', { quantityOfUnreadMessages: 8 }, '8', true],
  ['with 9 messages', { quantityOfUnreadMessages: 9 }, '9+', true],
  ['rated, with messages', { quantityOfUnreadMessages: 9, avaliacao: evaluation('TICKET', 0) }, '9+', false],
])('the row of an order %s: "%s"', (_name, order, text, isThere) => {
  const pedido = {
    _id: 'a',
    codigo: 'ABC123',
    status: 'ENTREGUE',
    place: { nomeExibicao: 'Cantina' },
    precoTotal: 6,
    createdAt: new Date().toISOString(),
    ...order,
  } as OrderListEntry;
  show(setupStore(), <PedidoItemLista pedido={pedido} onPress={jest.fn()} />);
  expect(screen.queryByText(text) !== null).toBe(isThere);
});
