import { render, screen, userEvent } from '@testing-library/react-native';
import type { PlaceProduct, PlaceRecord, Usuario } from '@/records';
import { setupStore } from '@/store';
import { inApp } from '@/testing/inApp';
import { Produto } from './Produto';

const dish = (more: Partial<PlaceProduct>) =>
  ({ _id: 'd1', nome: 'Moqueca', preco: 90, status: 'ATIVO', ...more }) as PlaceProduct;
const cashback = { active: true, percentage: 5 };

/** Draws the row for a person who is offered cashback, at a place that gives it. */
function show(produto: PlaceProduct, onPress = jest.fn()) {
  const store = setupStore();
  store.dispatch({ type: 'SET_IS_CASHBACK_VISIBLE', payload: true });
  store.dispatch({ type: 'SET_USUARIO', payload: { _id: 'a1', cashbackAtivo: true } as Usuario });
  render(<Produto produto={produto} place={{ cashbackAtivo: true } as PlaceRecord} onPress={onPress} />, inApp(store));
  return screen.getByRole('button');
}

test.each([
  [{}, 'R$ 90,00'],
  [{ preco: 0 }, ''],
  [{ apartirDe: 42 }, 'A partir de R$ 42,00'],
  [{ isPromocao: true, precoAntigo: 105, cashback }, 'R$ 90,00R$ 105,0014% OFF'],
  [{ isPromocao: true, precoAntigo: 95 }, 'R$ 90,00R$ 95,00'],
  [{ isPromocao: true, precoAntigo: 0 }, 'R$ 90,00'],
  [{ cashback }, 'R$ 90,005% de cashback'],
  [{ status: 'EM_FALTA', cashback }, 'Em Falta'],
])('a dish with %j costs "%s"', (more, price) => {
  expect(show(dish(more))).toHaveTextContent(new RegExp(`Moqueca${price.replaceAll('$', '\\$')}$`));
});

test.each([
  ['ATIVO', 1],
  ['EM_FALTA', 0],
  ['INATIVO', 0],
])('a dish that is %s answers %i presses', async (status, presses) => {
  const onPress = jest.fn();
  await userEvent.press(show(dish({ status }), onPress));
  expect(onPress).toHaveBeenCalledTimes(presses);
});
