import type { CashbackStatementEntry, CashbackStatementPage } from '@/records';

export type Statement = { entries: CashbackStatementEntry[]; hasMore: boolean };

export const firstPage = ({ extratoTransacoes, totalCount }: CashbackStatementPage): Statement => ({
  entries: extratoTransacoes,
  hasMore: extratoTransacoes.length > 0 && extratoTransacoes.length < totalCount,
});

/**
 * The statement with its next page. Entries that have come in since the page before push others onto this one, where
 * they stand a second time.
 */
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
