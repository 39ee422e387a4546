/** The server wants these back exactly as they came. */
const SENT_BACK: readonly string[] = ['deliveryScheduleAt', 'startEnd'];

/** Drops nulls from a list of records. Among numbers or texts, such as the two of a position, they keep their place. */
const withoutMissingRows = (list: unknown[]): unknown[] =>
  list.includes(null) && list.every((element) => typeof element === 'object' && !Array.isArray(element))
    ? list.filter((element) => element !== null)
    : list;

/**
 * A value from outside, without members that are null and without nulls in lists of records: they mean the same as
 * missing ones. The given records are changed. Only one that holds a null is built anew, since a record is slow to read
 * after members were deleted from it.
 */
export function withoutNulls<Value>(value: Value): Value {
  if (typeof value !== 'object' || value === null) return value;
  if (Array.isArray(value)) return withoutMissingRows(value.map(withoutNulls)) as Value;
  const record = value as Record<string, unknown>;
  let hasNull = false;
  for (const name in record) {
    const member = record[name];
    if (member === null) hasNull = true;
    else if (typeof member === 'object' && !SENT_BACK.includes(name)) record[name] = withoutNulls(member);
  }
  return hasNull
    ? (Object.fromEntries(Object.entries(record).filter(([, member]) => member !== null)) as Value)
    : value;
}
