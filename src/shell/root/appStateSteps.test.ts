import { phone } from '@/platform/phone';
import appEventBus, { TD_EVENTS } from '@/services/events';
import { setupStore } from '@/store';
import { followAppState } from './appStateSteps';

const MINUTE = 60_000;
const { set } = phone.appState as { set(state: string): void };

afterEach(() => jest.useRealTimers());

test.each([
  ['stays as it is after 499 minutes', ['background'], 499, false],
  ['starts afresh after 500 minutes', ['background'], 500, true],
  ['counts from the latest step away', ['inactive', 'background'], 499, false],
])('an app that comes back %s', (_name, stepsAway, minutes, isRestarted) => {
  jest.useFakeTimers();
  phone.records.restarts = [];
  const returned = jest.fn();
  const subscription = appEventBus.addListener(TD_EVENTS.APP_FOREGROUND, returned);
  const store = setupStore();
  const stop = followAppState(store);
  for (const state of stepsAway) {
    jest.advanceTimersByTime(MINUTE);
    set(state);
  }
  expect(store.getState().system.backgroundAt).toEqual(new Date());
  jest.advanceTimersByTime(minutes * MINUTE + MINUTE / 2);
  expect(returned).not.toHaveBeenCalled();
  set('active');
  expect(phone.records.restarts).toHaveLength(isRestarted ? 1 : 0);
  expect(returned).toHaveBeenCalledTimes(1);
  stop();
  subscription.remove();
});
