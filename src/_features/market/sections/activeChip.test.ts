import { FIRST_CHIP, type ListEvent, nextChip } from './activeChip';

const TITLES = ['PROMOÇÃO', 'Mercearia', 'Bebidas', 'Mercearia', 'Limpeza'];

const see = (title?: string): ListEvent => ({ type: 'seen', title });
const FLING: ListEvent = { type: 'momentumBegin' };
const STOP: ListEvent = { type: 'momentumEnd' };

/** The chip that is lit after each event. */
const litAfter = (...events: ListEvent[]): number[] => {
  let state = FIRST_CHIP;
  return events.map((event) => {
    state = nextChip(TITLES, state, event);
    return state.activeIndex;
  });
};

test.each([
  ['follows the sections', [see('Mercearia'), see('Bebidas')], [1, 2]],
  ['stays while no section shows in full', [see('Bebidas'), see(), see('Limpeza')], [2, 2, 4]],
  [
    'stands still during a fling, and then moves in one step',
    [FLING, see('Mercearia'), see('Bebidas'), STOP],
    [0, 0, 0, 2],
  ],
  [
    'stays where a fling ends between two sections',
    [see('Bebidas'), FLING, see('Limpeza'), see(), STOP],
    [2, 2, 2, 2, 2],
  ],
  ['is the first of two with the same title', [see('Limpeza'), see('Mercearia')], [4, 1]],
  ['ignores a section that has none', [see('Bebidas'), see('Padaria')], [2, 2]],
])('the lit chip %s', (_what, events, lit) => {
  expect(litAfter(...events)).toEqual(lit);
});
