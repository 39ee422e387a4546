/*
 * Plays presses on small made-up variations and compares what chosenVariations then reports with
 * the expected names. The selection is a plain value handed from one call to the next:
 * initialSelection builds it, toggleOption and markVariation return the next one, and no test
 * keeps state for another. The last test starts from a cart line instead of an empty choice.
 */
import type { CartProduct, PlaceProduct, Variation } from '@/records';
import { chosenVariations, initialSelection, markVariation, toggleOption } from './selection';

/**
 * The id joins variation and option name, as in `side-rice`, and the cart line in the last test
 * builds its ids the same way so that they match.
 */
const options = (variation: string, ...names: string[]) =>
  names.map((nome) => ({ _id: `${variation}-${nome}`, nome, preco: 1, status: 'ATIVO' }));

const variation = (nome: string, escolhaMin: number, escolhaMax: number, ...names: string[]): Variation => ({
  _id: nome,
  nome,
  escolhaMin,
  escolhaMax,
  tipoCalculo: 'SOMA_TOTAL',
  opcoes: options(nome, ...names),
});

const product = (...variacoes: Variation[]) => ({ _id: 'd1', variacoes }) as PlaceProduct;

/** Presses options by name, one after the other, and names what is chosen then. */
function press(pressed: Variation, ...names: string[]) {
  let selection = initialSelection(product(pressed));
  for (const name of names) {
    // The `!` holds as long as a test presses names that its variation has.
    const option = pressed.opcoes.find(({ nome }) => nome === name)!;
    selection = toggleOption(selection, option, pressed);
  }
  // A variation without chosen options is left out of the result, so index 0 may be missing and
  // the answer is then an empty list.
  return chosenVariations(product(pressed), selection)[0]?.opcoes.map(({ nome }) => nome) ?? [];
}

test.each([
  ['a choice of one moves', [1, 1], ['a', 'b', 'b'], ['b']],
  ['an optional one is unticked before another is ticked', [0, 1], ['a', 'b'], ['a']],
  ['an optional one can be left out again', [0, 1], ['a', 'a'], []],
  ['of three allowed a fourth does not fit', [0, 3], ['a', 'b', 'c', 'd'], ['a', 'b', 'c']],
  ['without a limit all fit', [0, -1], ['d', 'c', 'b', 'a'], ['a', 'b', 'c', 'd']],
])('%s', (_, [least, most], pressed, chosen) => {
  // An escolhaMax of -1 means no limit. Pressing d, c, b, a there gives a, b, c, d: the result
  // follows the variation's order, not that of the presses.
  expect(press(variation('v', least!, most!, 'a', 'b', 'c', 'd'), ...pressed)).toEqual(chosen);
});

test('an option that is lacking cannot be chosen', () => {
  const sauces = variation('v', 0, -1, 'a');
  sauces.opcoes[0]!.status = 'INATIVO';
  expect(press(sauces, 'a')).toEqual([]);
});

test('a variation stays marked until its choice passes', () => {
  const sides = variation('v', 2, 3, 'a', 'b', 'c');
  // With a minimum of 2, the press on `a` leaves one chosen and the mark stands; `b` makes two and
  // clears it.
  const [a, b] = sides.opcoes;
  let selection = markVariation(initialSelection(product(sides)), sides);
  selection = toggleOption(selection, a!, sides);
  expect(selection.v?.error).toBe(true);
  selection = toggleOption(selection, b!, sides);
  expect(selection.v?.error).toBeFalsy();
});

test('an edited line loses only the options that can no longer be had', () => {
  const side = variation('side', 1, 1, 'rice', 'salad');
  const extras = variation('extras', 0, -1, 'egg', 'bacon', 'cheese');
  extras.opcoes[2]!.status = 'EM_FALTA';
  const ordered = (variationId: string, ...names: [string, string?][]) => ({
    produtoVariacaoId: variationId,
    opcoes: names.map(([name, produtoOpcaoStatus = 'ATIVO']) => ({
      produtoOpcaoId: `${variationId}-${name}`,
      produtoOpcaoStatus,
    })),
  });
  // Only bacon survives in extras: sausage is no option there, egg is EM_FALTA in the line and
  // cheese in the product. The variation `gone` is not in the product at all. The result comes in
  // the product's order, side before extras, though the line has them the other way round.
  const line = {
    variacoes: [
      ordered('gone', ['rice']),
      ordered('extras', ['sausage'], ['egg', 'EM_FALTA'], ['bacon'], ['cheese']),
      ordered('side', ['salad']),
    ],
  } as CartProduct;

  const edited = product(side, extras);
  const chosen = chosenVariations(edited, initialSelection(edited, line));
  expect(chosen.map(({ nome, opcoes }) => [nome, ...opcoes.map((option) => option.nome)])).toEqual([
    ['side', 'salad'],
    ['extras', 'bacon'],
  ]);
});
