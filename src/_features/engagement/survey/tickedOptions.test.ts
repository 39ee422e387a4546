/*
 * Checks the list that a press leaves, for adding, removing and switching to or from a "none"
 * option.
 */
import { pressOption } from './tickedOptions';

// Each row holds the ticked options, the pressed one and the expected result.
test.each([
  [[], 'Glúten', ['Glúten']],
  [['Lactose'], 'Glúten', ['Lactose', 'Glúten']],
  [['Lactose', 'Glúten'], 'Lactose', ['Glúten']],
  [['Lactose', 'Glúten'], 'Nenhum', ['Nenhum']],
  [['Nenhum'], 'Glúten', ['Glúten']],
  [['Nenhum'], 'Nenhum', []],
  [['Nenhuma delas'], 'Nenhuma delas', []],
  [['Nenhuma delas'], 'Glúten', ['Glúten']],
])('%j and a press on %s leave %j', (ticked, option, left) => {
  expect(pressOption(ticked, option)).toEqual(left);
});
