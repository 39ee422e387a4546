import type { StoreAction } from './index';

type PayloadOf<Type> = Extract<StoreAction, { type: Type }>['payload'];

/** Makes the function that gives the field of a type a new value: `const setSurveyCampaign = setter(EGG_TYPES.SET_SURVEY)`. */
export const setter =
  <Type extends StoreAction['type']>(type: Type) =>
  (payload: PayloadOf<Type>) =>
    ({ type, payload }) as { type: Type; payload: PayloadOf<Type> };
