import { type NavigationProp, type ParamListBase, useNavigation, useRoute } from '@react-navigation/native';
import { useRef } from 'react';
import { getRouteOnShow, type navigate, type OpenRoute, type push, type replace } from './container';
import type { RouteName, RouteParams } from './routeParams';

const NO_PARAMS = {};

/** The parameters of the screen around the caller. The name of its route gives their type. */
export const useRouteParams = <Name extends RouteName>(_name: Name): RouteParams[Name] =>
  (useRoute().params ?? NO_PARAMS) as RouteParams[Name];

type ScreenNavigation = Pick<NavigationProp<ParamListBase>, 'addListener' | 'canGoBack' | 'goBack' | 'isFocused'> & {
  navigate: typeof navigate;
  push: typeof push;
  replace: typeof replace;
  pop(count?: number): void;
  /** Back to a screen of the same navigator, or on to a new one in place of this. Unlike `navigate` it brings no tab to the front. */
  popTo: typeof replace;
  /** Lays these over the parameters of the screen. */
  setParams(params: object): void;
};

/** The navigation of the screen around the caller: names are looked up from there, outwards. */
export const useScreenNavigation = () => useNavigation() as unknown as ScreenNavigation;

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
