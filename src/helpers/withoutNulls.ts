/** The server wants these back exactly as they came. */
const SENT_BACK: readonly string[] = ['deliveryScheduleAt', 'startEnd'];

/** A row that is missing says nothing. Among numbers and texts, such as the two of a position, the place of each counts. */
const withoutMissingRows = (list: unknown[]): unknown[] =>
  list.includes(null) && list.every((element) => typeof element === 'object' && !Array.isArray(element))
    ? list.filter((element) => element !== null)
    : list;

/**
 * What came from outside, without the members that are null: they say the same as missing ones. So do nulls in a list of
 * records. It works on the records that it is given, and builds anew only those that hold a null: one whose members were
 * deleted would be slow to read.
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
