import type { OrderStatus, Pedido } from '@/records';
import { getAvailableTopicsByOrder, ORDER_HELP_TOPICS } from './orderHelpTopics';

test.each<[OrderStatus, number[], number[]]>([
  ['AGUARDANDO_APROVACAO', [1, 2, 3], [2, 3]],
  ['APROVADO', [1, 2, 3], [2, 3]],
  ['EM_PRODUCAO', [4, 5, 6], [6]],
  ['EM_SEPARACAO', [4, 5, 6], [6]],
  ['A_CAMINHO', [7], [7]],
  ['ENTREGUE', [8, 9, 10, 11], [10, 11]],
  ['PAGAMENTO_PENDENTE', [12], [12]],
  ['PRONTO', [], []],
  ['ALTERACAO_PENDENTE_PAGAMENTO', [], []],
  ['CANCELADO_PAGAMENTO_EXPIRADO', [], []],
])('an order in %s can be helped with topics %j, one that is picked up with %j', (status, delivered, pickedUp) => {
  const numbers = (isRetirada: boolean) =>
    getAvailableTopicsByOrder({ status, entrega: { isRetirada } } as Pedido).map(
      (topic) => ORDER_HELP_TOPICS.indexOf(topic) + 1,
    );
  expect([numbers(false), numbers(true)]).toEqual([delivered, pickedUp]);
});
