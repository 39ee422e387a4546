import type { Variation } from '@/records';
import {
  formatSelectedOptionLabel,
  type ProductVariationsMap,
  productVariationDescription,
  productVariationHasMinimumOptionsChecked,
} from './productRules';

test.each([
  [1, 1, 5, 'Selecione uma opção'],
  [2, 2, 5, 'Selecione 2 opções'],
  [0, 0, 5, 'Selecione 0 opções'],
  [0, -1, 5, 'Escolha livre'],
  [1, -1, 5, 'Escolha livre'],
  [0, 5, 5, 'Escolha livre'],
  [1, 3, 5, 'No mínimo 1 No máximo 3 '],
  [0, 3, 5, 'No máximo 3 '],
  [2, 5, 5, 'No mínimo 2 '],
])('from %i to %i of %i options: "%s"', (least, most, options, text) => {
  expect(productVariationDescription(least, most, options)).toBe(text);
});

test('a chosen option names its price only when it has one', () => {
  const bacon = { _id: '1', nome: 'Bacon', preco: 5, status: 'ATIVO' };
  expect(formatSelectedOptionLabel(bacon, false)).toBe('Bacon (R$ 5,00), ');
  expect(formatSelectedOptionLabel({ ...bacon, preco: 0 }, true)).toBe('Bacon');
});

test.each([
  [0, -1, 0, true],
  [0, -1, 12, true],
  [1, 2, 0, false],
  [1, 2, 2, true],
  [1, 2, 3, false],
])('from %i to %i options: %i chosen passes: %s', (escolhaMin, escolhaMax, chosen, passes) => {
  const opcoes = Array.from({ length: 12 }, (_, index) => ({
    _id: `o${index}`,
    nome: `Opção ${index}`,
    preco: 0,
    status: 'ATIVO',
  }));
  const variation: Variation = { _id: 'v', nome: 'Molhos', escolhaMin, escolhaMax, tipoCalculo: 'SOMA_TOTAL', opcoes };
  const map: ProductVariationsMap = {
    v: {
      ...variation,
      opcoes: Object.fromEntries(opcoes.map((option, index) => [option._id, { ...option, selected: index < chosen }])),
    },
  };
  expect(productVariationHasMinimumOptionsChecked(variation, map)).toBe(passes);
});
