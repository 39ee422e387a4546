import type { GestureResponderEvent } from 'react-native';
import { getRouteOnShow, type OpenRoute } from '@/services/navigation';
import { strayPresses } from './strayClicks';

jest.mock('@/services/navigation', () => ({ getRouteOnShow: jest.fn() }));

/** Whether the root view keeps the second of two taps from what lies under it. */
function isSecondKept({ after = 200, aside = 0, screen = 'list' }): boolean {
  const now = jest.spyOn(performance, 'now');
  const tap = (at: number, x: number, key: string) => {
    now.mockReturnValue(at);
    jest.mocked(getRouteOnShow).mockReturnValue({ key } as OpenRoute);
    const event = { nativeEvent: { pageX: x, pageY: 300 } } as GestureResponderEvent;
    return strayPresses.onStartShouldSetResponderCapture(event);
  };
  tap(5000, 100, 'menu');
  return tap(5000 + after, 100 + aside, screen);
}

test.each([
  ['on the screen that the first has opened', {}, true],
  ['on the same screen', { screen: 'menu' }, false],
  ['once the person has seen the new screen', { after: 600 }, false],
  ['somewhere else on the new screen', { aside: 80 }, false],
])('a second tap %s', (_name, second, isKept) => {
  expect(isSecondKept(second)).toBe(isKept);
});
