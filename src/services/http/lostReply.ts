import { pause } from '../inTime';
import { isRequestFailure } from './client';

/** A gateway answers with these when the server itself has not, in time. */
const GATEWAY_STATUSES = [502, 503, 504];

/** Nobody knows whether the server has acted on such a request, or still will. */
export const isUnanswered = (failure: unknown): boolean =>
  isRequestFailure(failure) && (!failure.response || GATEWAY_STATUSES.includes(failure.response.status));

/** The server has read such a request and turned it down: what was sent may be at fault. */
export const isRefused = (failure: unknown): boolean =>
  isRequestFailure(failure) && String(failure.response?.status).startsWith('4');

/** Milliseconds. After each of them the app looks again for what a request without an answer was to bring about. */
export const LOOKS_AFTER = [1000, 2000, 3000, 5000, 9000];

/** Looks for what a request was to bring about, and looks again after each pause while that may change. */
export async function keepLooking<Found>(
  look: () => Promise<Found>,
  pauses: number[],
  mayChange: (found: Found) => boolean,
): Promise<Found> {
  let found = await look();
  for (const duration of pauses) {
    if (!mayChange(found)) break;
    await pause(duration);
    found = await look();
  }
  return found;
}
