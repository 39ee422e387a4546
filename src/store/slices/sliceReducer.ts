/** How a slice answers a type, from the action's payload and, where an action carries more than that, the action. */
type Change<State> = (state: State, payload: never, action: never) => Partial<State>;

export type Changes<State> = Record<string, keyof State | Change<State>>;

type ActionOf<State, Type, Answer> = Answer extends (...given: infer Given) => unknown
  ? Given extends [unknown, unknown, infer Others]
    ? WithPayload<Type, Given[1]> & Others
    : Given['length'] extends 0 | 1
      ? { type: Type; payload?: undefined }
      : WithPayload<Type, Given[1]>
  : WithPayload<Type, State[Answer & keyof State]>;

type WithPayload<Type, Payload> = undefined extends Payload
  ? { type: Type; payload?: Payload }
  : { type: Type; payload: Payload };

/** The actions that a table answers. What the table does with a payload gives its type. */
type ActionsOf<State, Table> = { [Type in keyof Table]: ActionOf<State, Type, Table[Type]> }[keyof Table];

/**
 * Makes a reducer of a table: the name of a field says that the type's payload replaces it, a function answers the
 * fields that change. A type that the table lacks leaves the very same record.
 */
export const sliceReducer =
  <State extends object, const Table extends Changes<State>>(initialState: () => State, changes: Table) =>
  (state: State | undefined = initialState(), action: ActionsOf<State, Table>): State => {
    const { type, payload } = action as { type: string; payload: never };
    const change = Object.hasOwn(changes, type) ? changes[type] : undefined;
    if (change === undefined) return state;
    return typeof change === 'function'
      ? { ...state, ...change(state, payload, action as never) }
      : { ...state, [change]: payload };
  };

/** The actions that give each field named in the table its initial value again. */
export const initialValues = <State extends object, const Table extends Changes<State>>(
  initialState: () => State,
  changes: Table,
) =>
  Object.entries(changes).flatMap(([type, field]) =>
    typeof field === 'function' ? [] : [{ type, payload: initialState()[field] }],
  ) as unknown as ActionsOf<State, Table>[];
