import type { PlaceCategory } from '@/records';
import { formatCategoriesList } from './formatCategoriesList';
import { greetingName } from './header/greetingName';
import { placeClosedButAcceptsOrderMessage } from './placeClosedButAcceptsOrderMessage';

test.each([
  ['SEG 08:00', 'a partir de segunda-feira às 08:00'],
  ['18:00', 'a partir das 18:00'],
  ['', 'na próxima abertura'],
  [undefined, 'na próxima abertura'],
])('a place that opens at "%s" delivers %s', (proximaAbertura, message) => {
  expect(placeClosedButAcceptsOrderMessage({ proximaAbertura })).toBe(message);
});

test.each([
  ['Fernanda Lima', 'Fernanda'],
  ['Guilhermina Souza', 'Guilhe...'],
  [undefined, ''],
])('%s is greeted as "%s"', (name, greeting) => {
  expect(greetingName(name)).toBe(greeting);
});

test('a grid of categories leaves out the promotions and fills its last row', () => {
  const categories = ['Bebidas', 'PROMOÇÃO', 'Frios', 'Limpeza', 'Padaria', 'Pet'].map(
    (title) => ({ _id: title, title }) as PlaceCategory,
  );
  expect(formatCategoriesList(categories).map(({ _id }) => _id)).toEqual([
    ...['Bebidas', 'Frios', 'Limpeza', 'Padaria', 'Pet'],
    ...['categories-list-empty-2', 'categories-list-empty-3', 'categories-list-empty-4'],
  ]);
  expect(categories).toHaveLength(6);
});
