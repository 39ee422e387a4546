import { pause } from '../inTime';
import { dropReplies, RequestFailure } from './client';
import { setFailureHandlers } from './failureHandlers';
import { forgetChanges, isChangeUnderWay, SMALL_CHANGE, sendOnce } from './lostReply';

const config = { method: 'POST', url: '/change' };
const withStatus = (status: number) => new RequestFailure('Refused', config, { status, headers: {}, data: '' });
const LOST = new RequestFailure('Network Error', config);
const DONE = { r: true, by: 'find' };
const REFUSED = { r: false, errors: ['Pedido não encontrado'] };

const tellNetwork = (type: string) =>
  setFailureHandlers({ getConnectionType: () => type } as Parameters<typeof setFailureHandlers>[0]);

beforeEach(() => {
  jest.replaceProperty(SMALL_CHANGE, 'looksAfter', [50, 50, 50]);
  tellNetwork('wifi');
});

/** Sends a change whose effect is there from that look on. */
async function change(answer: unknown, doneAt = Number.POSITIVE_INFINITY) {
  let looks = 0;
  const outcome = await sendOnce<{ r: boolean }>(
    () => (answer instanceof Error ? Promise.reject(answer) : Promise.resolve(answer as { r: boolean })),
    async () => {
      looks += 1;
      expect(isChangeUnderWay()).toBe(true);
      if (looks === 1 && doneAt > 1) throw LOST;
      return looks >= doneAt ? DONE : undefined;
    },
  ).catch((failure) => failure);
  expect(isChangeUnderWay()).toBe(false);
  return { outcome, looks };
}

test.each<[string, unknown, number | undefined, unknown, number]>([
  ['an answer that says so', { r: true }, undefined, { r: true }, 0],
  ['a cut line, with the change made later', LOST, 3, DONE, 3],
  ['a gateway that gave up, with the change made later', withStatus(504), 4, DONE, 4],
  ['a cut line, with the change never made', LOST, undefined, LOST, 4],
  ['a refusal of what had been made', REFUSED, 1, DONE, 1],
  ['a refused status for what had been made', withStatus(404), 1, DONE, 1],
  ['a refusal, which no waiting will change', REFUSED, undefined, REFUSED, 1],
])('%s', async (_case, answer, doneAt, outcome, looks) => {
  expect(await change(answer, doneAt)).toEqual({ outcome, looks });
});

test('a change that is there is answered with yes', async () => {
  await expect(
    sendOnce<{ r: boolean }>(
      () => Promise.reject(LOST),
      async () => true,
    ),
  ).resolves.toEqual({ r: true });
});

test('nothing is looked for in the name of the next person', async () => {
  SMALL_CHANGE.looksAfter = [20];
  const find = jest.fn(async () => undefined);
  const settled = jest.fn();
  sendOnce(() => Promise.reject(LOST), find).then(settled, settled);
  await pause(0);
  dropReplies();
  await pause(40);
  expect(find).toHaveBeenCalledTimes(1);
  expect(settled).not.toHaveBeenCalled();
  forgetChanges();
});

test('on a slow line the last look comes once the time is over, and not long after', async () => {
  const find = jest.fn(() => pause(200).then(() => undefined));
  await expect(sendOnce(() => Promise.reject(LOST), find)).rejects.toBe(LOST);
  expect(find).toHaveBeenCalledTimes(2);
});

test.each([
  ['a look', 0],
  ['the last pause', 15],
])('whoever left the app during %s hears of no failure before their phone is in a network again', async (_, leftAt) => {
  SMALL_CHANGE.looksAfter = [20];
  const { now } = performance;
  let isOnline = false;
  const find = async () => {
    setTimeout(() => {
      performance.now = () => now() + 60_000;
    }, leftAt);
    setTimeout(() => {
      isOnline = true;
    }, 60);
    await pause(10);
    return isOnline;
  };
  expect(await sendOnce(() => Promise.reject(LOST), find)).toEqual({ r: true });
  performance.now = now;
});

test('without a network the person is told at once', async () => {
  tellNetwork('none');
  expect(await change(LOST, 1)).toEqual({ outcome: LOST, looks: 0 });
});
