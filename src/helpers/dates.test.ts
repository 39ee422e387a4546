import { dateTimeFormat, duration, fromNow, humanizeDate, humanizeOrderDate } from '.';

// 1 January, 23:30 in Bahia; already the next day in UTC.
beforeEach(() => jest.useFakeTimers({ now: new Date('2027-01-02T02:30:00.000Z') }));
afterEach(() => jest.useRealTimers());

test('dates are read in the time zone of the marketplace', () => {
  expect(humanizeDate('2027-01-01T03:05:00.000Z')).toBe('hoje às 00:05');
  expect(humanizeDate('2027-01-02T03:05:00.000Z')).toBe('02 JAN');
  expect(humanizeDate('2027-01-01T02:59:00.000Z')).toBe('31 DEZ 2026');
  expect(dateTimeFormat('2024-01-05T12:07:00.000Z')).toBe('sexta-feira, 5 janeiro 2024, 09:07');
});

test('an order shows its weekday, after five days its day, and its year once that is over', () => {
  expect(humanizeOrderDate('2027-01-01T17:30:00.000Z')).toBe('sexta-feira, 14:30');
  expect(humanizeOrderDate('2026-12-31T15:00:00.000Z')).toBe('31/12/26 12:00');
  jest.setSystemTime(new Date('2027-01-20T12:00:00.000Z'));
  expect(humanizeOrderDate('2027-01-14T12:00:01.000Z')).toBe('quinta-feira, 09:00');
  expect(humanizeOrderDate('2027-01-14T12:00:00.000Z')).toBe('14/01 09:00');
});

test.each([
  ['2024-01-10T12:00:00Z', '2026-04-10T12:00:00Z', ' 2 anos', ' 2 anos e 3 meses'],
  ['2026-01-31T12:00:00Z', '2026-03-01T12:00:00Z', ' 1 mes', ' 1 mes e 1 dia'],
  ['2026-01-10T12:00:00Z', '2026-01-15T14:00:00Z', ' 5 dias', ' 5 dias e 2 horas'],
  ['2026-01-10T12:00:00Z', '2026-01-10T13:00:59Z', ' 1 hora', ' 1 hora'],
  ['2026-01-10T12:07:00Z', '2026-01-10T12:00:00Z', '7 minutos', '7 minutos'],
  ['2026-01-10T12:00:00Z', '2026-01-10T12:00:40Z', 'poucos segundos', 'poucos segundos'],
])('from %s to %s', (from, to, short, long) => {
  expect(duration(from, to)).toBe(short);
  expect(duration(from, to, true)).toBe(long);
});

test('the time since a date', () => {
  expect(fromNow('2027-01-01T00:00:00.000Z', true)).toBe(' 1 dia e 2 horas');
});
