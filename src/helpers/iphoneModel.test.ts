import { isIphoneXOrGreater } from './iphoneModel';

test.each([
  ['iPhone X', true],
  ['iPhone XR', true],
  ['iphone 11 Pro', true],
  ['iPhone 8', false],
  ['iPhone SE', false],
  ['SM-G991B', false],
  ['', false],
])('%s: %s', (model, expected) => {
  expect(isIphoneXOrGreater(model)).toBe(expected);
});
