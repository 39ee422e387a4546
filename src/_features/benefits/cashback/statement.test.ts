import type { CashbackStatementEntry } from '@/records';
import { firstPage, withNextPage } from './statement';

const entries = (from: number, to: number) =>
  Array.from({ length: to - from + 1 }, (_, index) => ({ _id: `${from + index}` }) as CashbackStatementEntry);
const page = (from: number, to: number, totalCount: number) => ({ extratoTransacoes: entries(from, to), totalCount });

test.each([
  ['nothing at all', page(1, 0, 0), false],
  ['one full page', page(1, 30, 30), false],
  ['more than a page', page(1, 30, 45), true],
])('a statement of %s', (_, first, hasMore) => {
  expect(firstPage(first).hasMore).toBe(hasMore);
});

test.each([
  ['the last page', page(31, 45, 45), 45, false],
  ['an entry that moved on to this page', page(30, 46, 46), 46, false],
  ['a page that does not belong to the statement', page(31, 60, 45), 30, false],
  ['a page in between', page(31, 60, 90), 60, true],
  ['an empty page, though there should be more', page(31, 30, 45), 30, false],
])('the next page brings %s', (_, next, length, hasMore) => {
  const statement = withNextPage(firstPage(page(1, 30, 90)), next);
  expect(new Set(statement.entries.map(({ _id }) => _id)).size).toBe(length);
  expect(statement).toMatchObject({ entries: { length }, hasMore });
});
