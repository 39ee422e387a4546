import { getDateHourFormatted, secureUrl } from './format';

test.each([
  [[2027, 0, 5, 9, 5], '09:05'],
  [[2027, 0, 5, 0, 0], '00:00'],
  [[2027, 0, 5, 23, 59], '23:59'],
] as const)('the hour of %j is %s', ([year, month, day, hour, minute], text) => {
  expect(getDateHourFormatted(new Date(year, month, day, hour, minute).toISOString())).toBe(text);
});

test('only the scheme of a picture changes', () => {
  expect(secureUrl('http://cdn.exemplo.com/?from=http://loja')).toBe('https://cdn.exemplo.com/?from=http://loja');
});
