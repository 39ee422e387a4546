/*
 * Checks the time limit of getFingerprint with a simulated device that never answers, on a clock
 * that the test moves by hand.
 */
import { phone } from '../phone';
import { getFingerprint } from './index.web';

test('a device that stays silent fails after ten seconds', async () => {
  jest.useFakeTimers();
  (phone.fingerprint as { set(outcome: string): void }).set('silent');
  // The catch turns the later rejection into its message, to be compared below.
  const answer = getFingerprint().catch((failure: Error) => failure.message);
  await jest.advanceTimersByTimeAsync(9999);
  expect(await Promise.race([answer, 'waiting'])).toBe('waiting');
  await jest.advanceTimersByTimeAsync(1);
  expect(await answer).toMatch('ten seconds');
});
