const SUNDAY_NIGHT = '2027-01-04T02:30:00.000Z';

function loadDates(): typeof import('./dates') {
  let dates: typeof import('./dates') | undefined;
  jest.isolateModules(() => {
    dates = require('./dates');
  });
  return dates!;
}

test.each([
  ['an engine with time zones', Date.prototype.toLocaleString],
  ['an engine that writes dates it cannot read', () => 'domingo'],
  [
    'an engine without time zones',
    () => {
      throw new RangeError('Invalid time zone');
    },
  ],
])('%s gives the time of the marketplace', (_name, writeDate) => {
  const spy = jest.spyOn(Date.prototype, 'toLocaleString').mockImplementation(writeDate);
  const { dayjs } = loadDates();
  const date = dayjs(SUNDAY_NIGHT).tz();
  expect(date.format('dddd, D MMMM, HH:mm')).toBe('domingo, 3 janeiro, 23:30');
  expect(date.startOf('day').toISOString()).toBe('2027-01-03T03:00:00.000Z');
  spy.mockRestore();
});
