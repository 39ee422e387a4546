import { readServerTime, serverNow } from './serverTime';

const MINUTE = 60_000;
const NOW = Date.parse('2027-01-31T18:00:00.000Z');

beforeEach(() => jest.useFakeTimers({ now: NOW }));
afterEach(() => jest.useRealTimers());

/** A reply that took half a second, from a server whose clock differs from the phone's by so much. */
const reply = (ahead: number, mayBeOld = false) =>
  readServerTime({ date: new Date(Date.now() + ahead).toUTCString(), sentAt: Date.now() - 500, mayBeOld });

const ahead = () => serverNow() - Date.now();

test('the time of the server follows its replies, and none that the phone may have kept sets it back', () => {
  expect(ahead()).toBe(0);
  readServerTime({ date: undefined, sentAt: NOW, mayBeOld: false });
  reply(0);
  // Seconds are cut off, and the reply was on its way: that is no difference.
  expect(ahead()).toBe(0);

  reply(-20 * MINUTE);
  expect(Math.abs(ahead() + 20 * MINUTE)).toBeLessThanOrEqual(1500);
  const known = ahead();
  reply(-30 * MINUTE, true);
  reply(-20 * MINUTE);
  expect(ahead()).toBe(known);
  reply(0, true);
  expect(Math.abs(ahead())).toBeLessThanOrEqual(1500);
});
