import type { RootState } from '@/store';

/** What an action changes: slice, fields, values. */
export function changesOf(before: RootState, after: RootState): Record<string, Record<string, unknown>> {
  const changes: Record<string, Record<string, unknown>> = {};
  for (const slice of Object.keys(after) as (keyof RootState)[]) {
    if (before[slice] === after[slice]) continue;
    const old = before[slice] as Record<string, unknown>;
    changes[slice] = Object.fromEntries(Object.entries(after[slice]).filter(([field, value]) => old[field] !== value));
  }
  return changes;
}
