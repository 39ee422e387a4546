import { getPlaceLayout } from './placeLayout';

test.each([
  [{ userHint: 'UNIQUE_BASE_B', isUniqueBaseActive: false, placeLayout: 'UNIQUE_BASE_B' }, 'FOOD_A', false],
  [{ userHint: 'UNIQUE_BASE_B', isUniqueBaseActive: true, placeLayout: 'UNIQUE_BASE_B' }, 'UNIQUE_BASE_B', true],
  [{ userHint: 'UNIQUE_BASE_A', isUniqueBaseActive: true, placeLayout: 'UNIQUE_BASE_B' }, 'UNIQUE_BASE_A', false],
  [{ userHint: 'UNIQUE_BASE_B', isUniqueBaseActive: true, placeLayout: 'UNIQUE_BASE_A' }, 'UNIQUE_BASE_A', false],
  [{ isUniqueBaseActive: true, placeLayout: 'UNIQUE_BASE_B' }, 'UNIQUE_BASE_A', false],
] as const)('%j shows %s', (hints, layout, isNewUniqueBaseLayout) => {
  expect(getPlaceLayout(hints)).toEqual({ layout, isNewUniqueBaseLayout });
});
