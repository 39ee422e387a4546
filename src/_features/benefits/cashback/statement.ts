import type { CashbackStatementEntry, CashbackStatementPage } from '@/records';

export type Statement = { entries: CashbackStatementEntry[]; hasMore: boolean };

export const firstPage = ({ extratoTransacoes, totalCount }: CashbackStatementPage): Statement => ({
  entries: extratoTransacoes,
  hasMore: extratoTransacoes.length > 0 && extratoTransacoes.length < totalCount,
});

/** Since the page before, entries may have come in and moved the others along: those come a second time. */
export function withNextPage(
  { entries }: Statement,
  { extratoTransacoes, totalCount }: CashbackStatementPage,
): Statement {
  const known = new Set(entries.map(({ _id }) => _id));
  const added = extratoTransacoes.filter(({ _id }) => !known.has(_id));
  const count = entries.length + added.length;
  return {
    entries: count > totalCount ? entries : [...entries, ...added],
    hasMore: extratoTransacoes.length > 0 && count < totalCount,
  };
}
