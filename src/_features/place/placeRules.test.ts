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
