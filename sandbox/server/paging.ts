/** The rows that `limit` and `offset` of a query ask for; without a `limit` (or with 0) all from `offset` on. */
export function pageOf<Item>(list: Item[], query: Record<string, string>): Item[] {
  const offset = Math.max(0, Number(query.offset) || 0);
  const limit = Math.max(0, Number(query.limit) || 0);
  return list.slice(offset, limit ? offset + limit : undefined);
}

/** The style of paging whose total stands beside the rows. */
export const pageWithTotal = <Item>(list: Item[], query: Record<string, string>) => ({
  data: pageOf(list, query),
  totalCount: list.length,
});
