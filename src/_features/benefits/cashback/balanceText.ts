import type { CashbackBalance } from '@/records';

export const balanceText = (balance: CashbackBalance | undefined): string =>
  balance ? `${balance.currencySymbol} ${balance.currencyNoSymbol}` : '';
