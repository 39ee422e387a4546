import { type CardField, type CardForm, EMPTY_CARD, firstFault, typeInto } from './cardForm';

const typeAll = (entries: [CardField, string][], from: CardForm = EMPTY_CARD): CardForm =>
  entries.reduce((form, [field, text]) => typeInto(form, field, text), from);

const VISA: [CardField, string] = ['number', '4111111111111111'];

test.each([
  ['before one brand is known', ['60'], { number: '60', brand: '', numberLimit: 20, cvvLength: 3 }],
  ['of a brand', ['4111111111111111'], { number: '4111 1111 1111 1111', brand: 'visa', numberLimit: 22 }],
  ['that was pasted with its spaces', ['3782 8224 6310 005'], { number: '3782 822463 10005', cvvLength: 4 }],
  ['that takes no letter, point or dash', ['37', '37a', '37-', '37.'], { number: '37' }],
  [
    'that is emptied',
    ['378282246310005', ''],
    { number: '', brand: 'american-express', cvvLength: 4, numberLimit: 17 },
  ],
  ['that no card begins with', ['99'], { number: '99', faults: { number: true } }],
])('a number %s', (_, texts, expected) => {
  expect(typeAll(texts.map((text) => ['number', text]))).toMatchObject(expected);
});

test.each<[CardField, string[], string, boolean]>([
  ['cvv', ['1'], '1', true],
  ['cvv', ['12', '12 ', '12a'], '12', true],
  ['cvv', ['123'], '123', false],
  ['validade', ['13'], '13', true],
  ['validade', ['1325'], '13/25', true],
  ['validade', ['0020'], '00/20', false],
  ['cpf', ['5299822472'], '529.982.247-2', false],
  ['cpf', ['11111111111'], '111.111.111-11', true],
  ['cpf', ['11111111111', '1111111111'], '111.111.111-1', false],
])('%s after %j shows "%s", wrong: %s', (field, texts, shown, isWrong) => {
  const form = typeAll(texts.map((text) => [field, text]));
  expect([form[field], Boolean(form.faults[field])]).toEqual([shown, isWrong]);
});

test('the first field that is wrong keeps the card back', () => {
  const steps: [CardField, string][] = [VISA, ['validade', '12/30'], ['cvv', '123'], ['cpf', '52998224725']];
  const held = steps.map((_, index) => firstFault(typeAll(steps.slice(0, index))));
  expect(held).toEqual(['number', 'validade', 'cvv', 'cpf']);

  const nameless = typeAll([...steps, ['nomeTitular', 'Al']]);
  expect(firstFault(nameless)).toBe('nomeTitular');
  expect(firstFault(typeInto(nameless, 'nomeTitular', 'Alô'))).toBeUndefined();
  // The security code of this brand has four digits: three were typed for another card.
  expect(firstFault(typeInto(nameless, 'number', '378282246310005'))).toBe('cvv');
  expect(firstFault(typeInto(nameless, 'number', '4111111111111112'))).toBe('number');
});
