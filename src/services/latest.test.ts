import { latestOnly } from './latest';

test('a new request takes the right to write from those before it, on its own object alone', () => {
  const requests = latestOnly();
  const others = latestOnly();
  const first = requests.begin();
  const other = others.begin();
  expect(first.isCurrent()).toBe(true);
  const second = requests.begin();
  expect([first.isCurrent(), second.isCurrent(), other.isCurrent()]).toEqual([false, true, true]);
});
