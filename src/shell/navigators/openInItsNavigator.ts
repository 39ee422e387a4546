import { CommonActions, type NavigationAction } from '@react-navigation/native';
import { navigationRef } from '@/services/navigation';

type NavigatorState = { key?: string; routeNames?: string[]; routes: { state?: unknown }[] };

function keyOfNavigatorWith(name: string, state: NavigatorState | undefined): string | undefined {
  if (state?.routeNames?.includes(name)) return state.key;
  for (const route of state?.routes ?? []) {
    const key = keyOfNavigatorWith(name, route.state as NavigatorState | undefined);
    if (key) return key;
  }
  return undefined;
}

/**
 * A screen reaches by name only the routes of its own navigator and of those around it. From a modal this reaches a
 * tab, or the cart beneath it, and closes the modal.
 */
export function openInItsNavigator(action: Readonly<NavigationAction>): void {
  if ((action.type !== 'NAVIGATE' && action.type !== 'PUSH') || action.target) return;
  const { name, params } = action.payload as { name: string; params?: object };
  const target = keyOfNavigatorWith(name, navigationRef.current?.getRootState());
  // A push alone would leave the modal above the new screen.
  if (target) navigationRef.current?.dispatch({ ...CommonActions.navigate(name, params), target });
}
