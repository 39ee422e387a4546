import type { NavigationAction, ParamListBase, Router, StackNavigationState } from '@react-navigation/native';

type StackRouter = Router<StackNavigationState<ParamListBase>, NavigationAction>;

/**
 * Navigating to a screen that is open already returns to it, with the new parameters laid over its old ones. A screen that
 * belongs to one record says so with `getId`: for another record it is a new screen.
 */
export const returningRouter = ({ getStateForAction }: StackRouter): Partial<StackRouter> => ({
  getStateForAction(state, action, options) {
    const next =
      action.type === 'NAVIGATE' ? { ...action, payload: { pop: true, merge: true, ...action.payload } } : action;
    return getStateForAction(state, next, options);
  },
});
