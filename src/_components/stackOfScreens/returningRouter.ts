import type { NavigationAction, ParamListBase, Router, StackNavigationState } from '@react-navigation/native';

type StackRouter = Router<StackNavigationState<ParamListBase>, NavigationAction>;

/**
 * Navigating to a screen that is open already returns to it, with the new parameters laid over its old ones. A screen that
 * belongs to one record says so with `getId`: for another record it is a new screen. Pushing always opens a new screen, and
 * leaves one of the same record where it lies.
 */
export const returningRouter = ({ getStateForAction }: StackRouter): Partial<StackRouter> => ({
  getStateForAction(state, action, options) {
    if (action.type === 'PUSH') return getStateForAction(state, action, { ...options, routeGetIdList: {} });
    if (action.type !== 'NAVIGATE') return getStateForAction(state, action, options);
    // `navigate` sends both members, without a value where the caller has named none.
    const { pop = true, merge = true, ...payload } = action.payload as { pop?: boolean; merge?: boolean };
    return getStateForAction(state, { ...action, payload: { ...payload, pop, merge } }, options);
  },
});
