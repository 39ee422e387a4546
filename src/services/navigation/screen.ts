import { type NavigationProp, type ParamListBase, useNavigation, useRoute } from '@react-navigation/native';
import { useRef } from 'react';
import { getRouteOnShow, type navigate, type OpenRoute, type push, type replace, type returnTo } from './container';
import type { RouteName, RouteParams } from './routeParams';

const NO_PARAMS = {};

/** The parameters of the screen around the caller. The name of its route gives their type. */
export const useRouteParams = <Name extends RouteName>(_name: Name): RouteParams[Name] =>
  (useRoute().params ?? NO_PARAMS) as RouteParams[Name];

type ScreenNavigation = Pick<NavigationProp<ParamListBase>, 'addListener' | 'canGoBack' | 'goBack'> & {
  /**
   * Asked after an answer, before what only makes sense at once. `navigate` and its like wait for whoever has gone
   * elsewhere: what was pressed in a tab would open by itself on the next visit to it, maybe much later.
   */
  isFocused(): boolean;
  navigate: typeof navigate;
  returnTo: typeof returnTo;
  push: typeof push;
  replace: typeof replace;
  pop(count?: number): void;
  /** Back to a screen of the same navigator, or on to a new one in place of this. Unlike `navigate` it brings no tab to the front. */
  popTo: typeof replace;
  /** For a step that does more than lead on. */
  whenOnShow(step: () => void): void;
  /** Lays these over the parameters of the screen. */
  setParams(params: object): void;
};

const LEADS_ON = ['goBack', 'navigate', 'returnTo', 'push', 'replace', 'pop', 'popTo'] as const;
const OPENS: string[] = ['navigate', 'push'];

/** Milliseconds in which a screen that has led on can still be pressed. */
const LEAVING = 1000;

/** The library itself would lead from a covered screen, too, and away from whatever the person has opened since. */
function onlyOnShow(screen: ScreenNavigation): ScreenNavigation {
  /** One press may take several steps, "home, then place": they count as one, since the first takes the screen off show. */
  let press: { isOnShow: boolean } | undefined;
  /** Of several answers that come while the screen is covered, one leads on in the end. */
  let latest: typeof press;
  let ledOnAt = Number.NEGATIVE_INFINITY;

  const whenOnShow = (step: () => void): void => {
    if (!press) {
      press = { isOnShow: screen.isFocused() };
      latest = press;
      queueMicrotask(() => {
        press = undefined;
      });
    }
    if (press.isOnShow) {
      step();
      return;
    }
    const mine = press;
    const stop = screen.addListener('focus', () => {
      stop();
      if (mine === latest) step();
    });
  };

  const guarded = { ...screen, whenOnShow, returnTo: screen.navigate as typeof returnTo };
  for (const name of LEADS_ON) {
    const lead = guarded[name] as (...args: unknown[]) => void;
    guarded[name] = (...args: unknown[]) => {
      const now = performance.now();
      if (screen.isFocused()) ledOnAt = now;
      // A second press while the first one's screen is opening. What it asked for would open on the way back.
      else if (!press && OPENS.includes(name) && now - ledOnAt < LEAVING) return;
      whenOnShow(() => lead(...args));
    };
  }
  return guarded;
}

const guards = new WeakMap<ScreenNavigation, ScreenNavigation>();

/** One for each screen, whichever of its parts leads on. */
function guardOf(screen: ScreenNavigation): ScreenNavigation {
  const guarded = guards.get(screen) ?? onlyOnShow(screen);
  guards.set(screen, guarded);
  return guarded;
}

/**
 * The navigation of the screen around the caller: names are looked up from there, outwards. It leads on only while that screen
 * is on show. So after a late answer a person who has opened something above it is led on once they return, and one who has
 * left it never. `navigate` and its like from the container lead on from anywhere.
 */
export const useScreenNavigation = (): ScreenNavigation => guardOf(useNavigation() as unknown as ScreenNavigation);

/**
 * For the container on show: tells of every screen that follows the first one. Screens are told apart by their keys, since an
 * order can lie above another.
 */
export function useScreenChanges(onChange: (route: OpenRoute) => void) {
  const reportedKey = useRef<string>(undefined);
  return {
    onReady() {
      reportedKey.current = getRouteOnShow()?.key;
    },
    onStateChange() {
      const route = getRouteOnShow();
      if (route && route.key !== reportedKey.current) onChange(route);
      reportedKey.current = route?.key;
    },
  };
}
