/*
 * Sends Escape releases to the browser's back key through a bare `EventTarget` set as the global
 * `document`.
 */
import { backKey } from '@/platform/backKey';

let openWindow: object | null;

beforeEach(() => {
  openWindow = null;
  // Answers any selector with `openWindow`, so a test opens a modal window by assigning an object.
  const page = Object.assign(new EventTarget(), { querySelector: () => openWindow });
  Object.assign(globalThis, { document: page });
});
afterEach(() => Reflect.deleteProperty(globalThis, 'document'));

const pressEscape = () => document.dispatchEvent(Object.assign(new Event('keyup'), { key: 'Escape' }));

test('the latest listener is asked first, and the first that handles the key ends it', () => {
  const asked: string[] = [];
  const listen = (name: string, isHandled: boolean) =>
    backKey.addListener(() => {
      asked.push(name);
      return isHandled;
    });
  const subscriptions = [listen('app', true), listen('navigator', true), listen('screen', false)];
  pressEscape();
  // "screen" declines, "navigator" handles the key, and "app" is not asked.
  expect(asked).toEqual(['screen', 'navigator']);

  subscriptions[1]?.remove();
  pressEscape();
  expect(asked).toEqual(['screen', 'navigator', 'screen', 'app']);
  // Listeners outlive a test, so each one is removed; removing "navigator" a second time does no
  // harm.
  for (const subscription of subscriptions) {
    subscription.remove();
  }
});

test('an open modal window has the key to itself', () => {
  const listener = jest.fn(() => true);
  const subscription = backKey.addListener(listener);
  openWindow = {};
  pressEscape();
  expect(listener).not.toHaveBeenCalled();
  subscription.remove();
});
