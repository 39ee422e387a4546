import type { UnknownAction } from '@reduxjs/toolkit';

type Change<State> = (state: State, action: UnknownAction) => Partial<State>;

export type Changes<State> = Record<string, keyof State | Change<State>>;

/**
 * Makes a reducer of a table: the name of a field says that the type's payload replaces it, a function answers the
 * fields that change. A type that the table lacks leaves the very same record.
 */
export const sliceReducer =
  <State extends object>(initialState: () => State, changes: Changes<State>) =>
  (state: State = initialState(), action: UnknownAction): State => {
    const change = Object.hasOwn(changes, action.type) ? changes[action.type] : undefined;
    if (change === undefined) return state;
    return typeof change === 'function'
      ? { ...state, ...change(state, action) }
      : { ...state, [change]: action.payload };
  };

/** The actions that give each field named in the table its initial value again. */
export const initialValues = <State extends object>(
  initialState: () => State,
  changes: Changes<State>,
): UnknownAction[] =>
  Object.entries(changes).flatMap(([type, field]) =>
    typeof field === 'function' ? [] : [{ type, payload: initialState()[field] }],
  );
