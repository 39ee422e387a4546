export const isObjectEmpty = (record: object | null | undefined): boolean => Object.keys(record ?? {}).length === 0;

/** Removes the element at a position from the list itself. */
export function removeItemFromArray(index: number, list: unknown[]): void {
  // A position of -1, "not found", would otherwise remove the last element.
  if (index >= 0) list.splice(index, 1);
}

export type EmptySlot = { _id: string; empty: true };

/** A copy of a grid's items whose last row is filled up with empty slots. */
export function formatDataToFillLastRowEmptySlots<Item>(
  items: readonly Item[],
  columns: number,
  key: string,
): (Item | EmptySlot)[] {
  const filled: (Item | EmptySlot)[] = [...items];
  const inLastRow = items.length % columns;
  if (inLastRow === 0) return filled;
  for (let slot = inLastRow + 1; slot <= columns; slot++) filled.push({ _id: `${key}-empty-${slot}`, empty: true });
  return filled;
}

type Settled<Value> = { status: 'fulfilled'; value: Value } | { status: 'rejected'; value: unknown };

/** Waits for all tasks, failed ones included; a failure is the `value` of its record. */
export function promiseAllSettled<Tasks extends readonly unknown[] | []>(
  tasks: Tasks,
): Promise<{ -readonly [Index in keyof Tasks]: Settled<Awaited<Tasks[Index]>> }> {
  return Promise.all(
    tasks.map((task) =>
      Promise.resolve(task).then(
        (value) => ({ status: 'fulfilled', value }),
        (value: unknown) => ({ status: 'rejected', value }),
      ),
    ),
  ) as ReturnType<typeof promiseAllSettled<Tasks>>;
}
