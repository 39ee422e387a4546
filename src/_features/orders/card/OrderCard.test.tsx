import { NavigationContext } from '@react-navigation/native';
import { render, screen, userEvent } from '@testing-library/react-native';
import type { ReactTestInstance } from 'react-test-renderer';
import type { Pedido } from '@/records';
import { ROOT_ROUTES, Routes } from '@/services/navigation/routes';
import { setupStore } from '@/store';
import { inApp } from '@/testing/inApp';
import { toOrderOnShow } from '../orderOnShow';
import { OrderCard } from './OrderCard';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const ago = (time: number) => new Date(Date.now() - time).toISOString();

const navigation = { isFocused: () => true, addListener: () => () => undefined, navigate: jest.fn() };

/** The texts of the card, below the place's name. */
function textsOf(order: Partial<Pedido>, store = setupStore()): string[] {
  const shown = toOrderOnShow({
    codigo: 'ABC123',
    createdAt: ago(HOUR),
    place: { nomeExibicao: 'Cantina' },
    formaPagamento: 'PIX_CARTEIRAS_DIGITAIS',
    precoTotal: 50,
    usuarioRecebeu: false,
    ...order,
  } as Pedido);
  render(
    <NavigationContext.Provider value={navigation as never}>
      <OrderCard order={shown} refreshScreen={jest.fn()} now={Date.now()} />
    </NavigationContext.Provider>,
    inApp(store),
  );
  return screen.getAllByText(/./).map(wordsIn).slice(1);
}

const wordsIn = (node: ReactTestInstance | string): string =>
  typeof node === 'string' ? node : node.children.map(wordsIn).join('');

const CANCELLED = 'Pedido #ABC123 cancelado';
const AGAIN = ['Repetir o pedido', 'Remover pedido'];
const RECEIVED = ['Aguardando a sua confirmação', 'Recebi o pedido'];

test('a payment is asked for also where its way to pay has no name', () => {
  const order: Partial<Pedido> = { status: 'PAGAMENTO_PENDENTE', pagamentoExpiraEm: ago(-HOUR) };
  expect(textsOf(order)).toContainEqual(expect.stringMatching(/^Realize o pagamento até às \d\d:\d\d$/));
});

test.each<[string, Partial<Pedido>, string[]]>([
  ['waiting', { status: 'AGUARDANDO_APROVACAO' }, ['Cancelar o pedido', 'Ligar para o estabelecimento']],
  ['on its way', { status: 'A_CAMINHO' }, ['Precisa falar com o estabelecimento', 'Telefone', ...RECEIVED]],
  [
    'delivered 12 hours ago',
    { status: 'ENTREGUE', horarioEntregue: ago(13 * HOUR - MINUTE) },
    [...RECEIVED, 'Não recebi o pedido'],
  ],
  ['delivered 13 hours ago', { status: 'ENTREGUE', horarioEntregue: ago(13 * HOUR) }, RECEIVED],
  ['confirmed', { status: 'ENTREGUE', usuarioRecebeu: true }, ['Recebimento do pedido confirmado', ...AGAIN]],
  ['not paid in time', { status: 'PAGAMENTO_PENDENTE', pagamentoExpiraEm: ago(MINUTE) }, []],
  ['in a status that is new', { status: 'EM_ORBITA' as Pedido['status'] }, []],
  [
    'cancelled by the person',
    { status: 'CANCELADO', canceladoUsuario: true, eventos: [{ evento: 'PEDIDO_CANCELADO', observacao: 'Falta gás' }] },
    [CANCELLED, 'Motivo: você cancelou este pedido', ...AGAIN],
  ],
  [
    'cancelled since everything was missing',
    {
      status: 'CANCELADO',
      canceladoUsuario: true,
      isToSeparator: true,
      produtos: [],
      eventos: [{ evento: 'PEDIDO_CANCELADO', observacao: 'Acabou tudo' }],
    },
    [CANCELLED, 'Motivo: Acabou tudo', ...AGAIN],
  ],
  ['cancelled without a word', { status: 'CANCELADO' }, [CANCELLED, ...AGAIN]],
  [
    'never paid',
    { status: 'CANCELADO_PAGAMENTO_EXPIRADO' },
    [CANCELLED, 'Motivo: tempo para pagamento expirado', ...AGAIN],
  ],
  [
    'rejected',
    { status: 'REJEITADO', aprovacao: { mensagem: 'Fora Da Área' } },
    [CANCELLED, 'Motivo: fora da área', ...AGAIN],
  ],
])('an order %s', (_name, order, texts) => {
  expect(textsOf(order)).toEqual(texts);
});

test('an order is paid with Pix although the catalogue of payment methods is missing', async () => {
  textsOf({ status: 'PAGAMENTO_PENDENTE', chavePagamento: '000201' });
  await userEvent.press(screen.getByText('Realizar o pagamento'));
  const params = { pixData: { valorTotalPedido: 50, chavePagamento: '000201' } };
  expect(navigation.navigate).toHaveBeenCalledWith(ROOT_ROUTES.ORDER_PAYMENT, { screen: Routes.pixModal, params });
});

test('whoever cannot pay yet is told so', async () => {
  const store = setupStore();
  textsOf({ status: 'PAGAMENTO_PENDENTE', formaPagamento: 'AME' }, store);
  await userEvent.press(screen.getByText('Realizar o pagamento'));
  expect(store.getState().notification.generalErrorMsg).toMatch('ainda não está disponível');
});
