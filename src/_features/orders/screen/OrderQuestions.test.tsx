import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { render, screen, userEvent, waitFor } from '@testing-library/react-native';
import type { Pedido } from '@/records';
import { inApp } from '@/testing/inApp';
import { toOrderOnShow } from '../orderOnShow';
import { OrderQuestions } from './OrderQuestions';

const navigation = { isFocused: () => true, addListener: () => () => undefined };
const route = { key: 'order', name: 'meuPedido', params: {} };

const questionsOf = (order: Partial<Pedido>) => (
  <NavigationContext.Provider value={navigation as never}>
    <NavigationRouteContext.Provider value={route}>
      <OrderQuestions
        order={toOrderOnShow({ _id: '1', codigo: 'ABC123', status: 'EM_SEPARACAO', ...order } as Pedido)}
        refreshScreen={jest.fn()}
        now={Date.now()}
      />
    </NavigationRouteContext.Provider>
  </NavigationContext.Provider>
);

test('the thanks for an answer stay when the order comes without its question', async () => {
  const metric = { description: 'Foi fácil?', type: 'CSAT', metricName: 'ORDER_TRACKING' } as const;
  render(questionsOf({ metric }), inApp());
  screen.rerender(questionsOf({}));
  expect(screen.getByText('Foi fácil?')).toBeTruthy();
  await userEvent.press(screen.getByLabelText('Fechar'));
  await waitFor(() => expect(screen.queryByText('Foi fácil?')).toBeNull());
});

test('a notice that was read stays so when the order comes with a question later', async () => {
  const notice = 'Psiu, você tem itens pendentes de alteração';
  render(questionsOf({ orderNeedsChanges: true }), inApp());
  expect(screen.getByText(notice)).toBeTruthy();
  await userEvent.press(screen.getByText('continuar as alterações'));
  await waitFor(() => expect(screen.queryByText(notice)).toBeNull());

  const metric = { description: 'Foi fácil?', type: 'CSAT', metricName: 'ORDER_TRACKING' } as const;
  screen.rerender(questionsOf({ orderNeedsChanges: true, metric }));
  expect(screen.getByText('Foi fácil?')).toBeTruthy();
  await userEvent.press(screen.getByLabelText('Fechar'));
  await waitFor(() => expect(screen.queryByText('Foi fácil?')).toBeNull());
  expect(screen.queryByText(notice)).toBeNull();
});
