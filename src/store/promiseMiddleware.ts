import type { Middleware } from 'redux';

/** A promise may stand for an action: what it resolves to is dispatched in its turn. */
export const promiseMiddleware: Middleware =
  ({ dispatch }) =>
  (next) =>
  (action) =>
    action instanceof Promise ? action.then(dispatch) : next(action);
