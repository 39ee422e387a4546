type Theme = typeof import('.');

function loadTheme(os: 'android' | 'ios' | 'web', width: number, height = 800): Theme {
  let theme: Theme | undefined;
  jest.isolateModules(() => {
    jest.doMock('react-native', () => ({ Dimensions: { get: () => ({ width, height }) }, Platform: { OS: os } }));
    theme = require('.');
  });
  return theme!;
}

afterEach(() => jest.useRealTimers());

test('sizes scale with the width of the phone, unrounded', () => {
  const { normalizeWidPx, TAB_BAR_HEIGHT, tipografy } = loadTheme('android', 414);
  expect([normalizeWidPx(370), TAB_BAR_HEIGHT, tipografy.sizeBody]).toEqual([414, (50 * 414) / 370, (13 * 414) / 370]);
  expect(loadTheme('android', 360).normalizeWidPx(37)).toBe(36);
});

test('on a narrow phone every text can still be read', () => {
  const { tipografy } = loadTheme('android', 320);
  expect([tipografy.sizeSuperMini, tipografy.sizeTitle02]).toEqual([10, (18 * 320) / 370]);
});

test('a wide browser window counts as a phone, a tablet as it is', () => {
  expect(loadTheme('web', 1920).WIDTH_SCREEN).toBe(430);
  expect(loadTheme('ios', 1024).WIDTH_SCREEN).toBe(1024);
});

test.each([
  ['ios', 375, 812, true],
  ['ios', 812, 375, true],
  ['ios', 390, 844, false],
  ['android', 375, 812, false],
] as const)('%s with %i by %i is an iPhone X: %s', (os, width, height, answer) => {
  expect(loadTheme(os, width, height).isIphoneX()).toBe(answer);
});

test.each([
  ['2023-11-18T23:59:00', '#9B4DEE'],
  ['2023-11-19T00:00:00', 'rgba(0, 0, 0, 0.96)'],
  ['2023-11-24T23:59:00', 'rgba(0, 0, 0, 0.96)'],
  ['2023-11-25T00:00:00', '#9B4DEE'],
])('started at %s on the phone the brand is %s', (now, brand) => {
  jest.useFakeTimers({ now: new Date(now) });
  expect(loadTheme('android', 370).colors).toMatchObject({ brand20: brand, white: '#ffffff' });
});
