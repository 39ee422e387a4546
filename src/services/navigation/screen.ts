import { type NavigationProp, type ParamListBase, useNavigation, useRoute } from '@react-navigation/native';
import { useMemo, useRef } from 'react';
import { getRouteOnShow, type navigate, type OpenRoute, type push, type replace, type returnTo } from './container';
import type { RouteName, RouteParams } from './routeParams';

const NO_PARAMS = {};

/** The parameters of the screen around the caller. The name of its route gives their type. */
export const useRouteParams = <Name extends RouteName>(_name: Name): RouteParams[Name] =>
  (useRoute().params ?? NO_PARAMS) as RouteParams[Name];

type ScreenNavigation = Pick<NavigationProp<ParamListBase>, 'addListener' | 'canGoBack' | 'goBack' | 'isFocused'> & {
  navigate: typeof navigate;
  returnTo: typeof returnTo;
  push: typeof push;
  replace: typeof replace;
  pop(count?: number): void;
  /** Back to a screen of the same navigator, or on to a new one in place of this. Unlike `navigate` it brings no tab to the front. */
  popTo: typeof replace;
  /** Lays these over the parameters of the screen. */
  setParams(params: object): void;
};

const LEADS_ON = ['goBack', 'navigate', 'returnTo', 'push', 'replace', 'pop', 'popTo'] as const;

/** One press may take several steps, "home, then place": the first of them takes the screen off show. */
let isLeading = false;

/** The library itself would lead from a covered screen, too, and away from whatever the person has opened since. */
function onlyOnShow(navigation: ScreenNavigation): ScreenNavigation {
  const guarded = { ...navigation, returnTo: navigation.navigate as typeof returnTo };
  for (const name of LEADS_ON) {
    const lead = guarded[name] as (...args: unknown[]) => void;
    guarded[name] = (...args: unknown[]) => {
      if (isLeading || navigation.isFocused()) {
        isLeading = true;
        queueMicrotask(() => {
          isLeading = false;
        });
        lead(...args);
        return;
      }
      const stop = navigation.addListener('focus', () => {
        stop();
        lead(...args);
      });
    };
  }
  return guarded;
}

/**
 * The navigation of the screen around the caller: names are looked up from there, outwards. It leads on only while that screen
 * is on show. So after a late answer a person who has opened something above it is led on once they return, and one who has
 * left it never. `navigate` and its like from the container lead on from anywhere.
 */
export function useScreenNavigation(): ScreenNavigation {
  const navigation = useNavigation() as unknown as ScreenNavigation;
  return useMemo(() => onlyOnShow(navigation), [navigation]);
}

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
