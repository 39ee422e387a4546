import type { UnknownAction } from '@reduxjs/toolkit';

type Change<State> = (state: State, action: UnknownAction) => Partial<State>;

/**
 * Makes a reducer of a table: the name of a field says that the type's payload replaces it, a function answers the
 * fields that change. A type that the table lacks leaves the very same record.
 */
export const sliceReducer =
  <State extends object>(initialState: () => State, changes: Record<string, keyof State | Change<State>>) =>
  (state: State = initialState(), action: UnknownAction): State => {
    const change = Object.hasOwn(changes, action.type) ? changes[action.type] : undefined;
    if (change === undefined) return state;
    return typeof change === 'function'
      ? { ...state, ...change(state, action) }
      : { ...state, [change]: action.payload };
  };
