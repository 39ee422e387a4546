import type { Middleware, UnknownAction } from '@reduxjs/toolkit';
import type { AppThunk } from './index';

/** A promise may stand for an action: what it resolves to is dispatched in its turn. */
export interface DispatchPromise {
  <Result>(promise: Promise<AppThunk<Result>>): Promise<Awaited<Result>>;
  <Action extends UnknownAction>(promise: Promise<Action>): Promise<Action>;
}

const isPromise = (action: unknown): action is Promise<UnknownAction> => action instanceof Promise;

export const promiseMiddleware: Middleware<DispatchPromise> =
  ({ dispatch }) =>
  (next) =>
  (action) =>
    isPromise(action) ? action.then(dispatch) : next(action);
