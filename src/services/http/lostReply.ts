import { pause } from '../inTime';
import { isUnanswered, whileSignedIn } from './client';
import { getFailureHandlers } from './failureHandlers';

/** Milliseconds. After each of them the app looks again for what a request without an answer may have done. */
export const LOOKS_AFTER = [1000, 2000, 3000, 5000, 9000];

/** The server has probably given such a request up, so the person hears of the failure sooner. */
export const LOOKS_AFTER_ERROR = [1000, 2000, 5000];

/** Milliseconds. So long a phone may need to find its network again when its person comes back to the app. */
const RECONNECTION = 1000;

/**
 * Looks for what a request may have done, and looks again after each pause while the outcome may change. Somebody waits for it,
 * and on a slow line the looks themselves take long: once as much time has gone as the pauses have together, the next look is
 * the last.
 */
export async function keepLooking<Found>(
  look: () => Promise<Found>,
  pauses: number[],
  mayChange: (found: Found) => boolean,
): Promise<Found> {
  const endsAt = performance.now() + pauses.reduce((sum, duration) => sum + duration, 0);
  let found = await look();
  for (const duration of pauses) {
    if (!mayChange(found)) break;
    const left = endsAt - performance.now();
    await whileSignedIn(pause(Math.max(0, Math.min(duration, left))));
    // So late, the person may just have come back: a look at once would fail.
    if (performance.now() > endsAt + RECONNECTION) await whileSignedIn(pause(RECONNECTION));
    found = await look();
    if (left <= duration) break;
  }
  return found;
}

/** Milliseconds. So long a person waits to hear what became of a small change. */
export const SMALL_CHANGE = { looksAfter: [1000, 2000, 3000] };

const changesUnderWay = new Set<object>();

/** While a change is under way no notice tells of a lost connection: the code that has sent it tells how it ended. */
export const isChangeUnderWay = (): boolean => changesUnderWay.size > 0;

/** For a log-out: the changes of that person are never answered. */
export const forgetChanges = (): void => changesUnderWay.clear();

/**
 * Sends a change that must be neither made twice nor told as failed though it was made. Where no answer comes, `find` asks the
 * server whether the change is there:
 *
 *     const { r, errors } = await sendOnce(
 *       () => Requests.removerPedido(order._id),
 *       async () => !(await isListed(order)),
 *     );
 *
 * Where the caller needs more of an answer than its `r`, `find` gives the whole answer in place of true. `isOpen` says after
 * which failures it asks several times: `mayStillBeDone` for whatever concerns money or a way to pay.
 *
 * After any other failure, or a refusal, `find` is asked once: a phone may repeat a request by itself, and the second one is
 * refused. Then what was there before the change must not count: `isLost` is false.
 */
export async function sendOnce<Answer extends { r: boolean } | undefined>(
  send: () => Promise<Answer>,
  find: (isLost: boolean) => Promise<NoInfer<Answer> | boolean | undefined>,
  isOpen = isUnanswered,
): Promise<Answer> {
  // Without a network nothing leaves the phone, and there is nothing to look for.
  if (getFailureHandlers().getConnectionType() === 'none') return send();
  const change = {};
  changesUnderWay.add(change);
  try {
    const outcome = await send().then(
      (answer) => ({ answer, failure: undefined }),
      (failure: unknown) => ({ answer: undefined, failure }),
    );
    if (outcome.answer?.r) return outcome.answer;
    const isLost = isOpen(outcome.failure);
    const found = await keepLooking(
      () => find(isLost).catch(() => undefined),
      isLost ? SMALL_CHANGE.looksAfter : [],
      (now) => !now,
    );
    if (found) return found === true ? ({ r: true } as Answer) : found;
    if (outcome.failure) throw outcome.failure;
    return outcome.answer as Answer;
  } finally {
    changesUnderWay.delete(change);
  }
}
