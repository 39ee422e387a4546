import { paymentKindOf } from '@/catalogue/payments/paymentKinds';
import { moneyLabel } from '@/helpers';
import type { Cart, CashbackBalance, ChosenPaymentMethod, Coupon, Usuario } from '@/records';

/** Empty while the person has not chosen. */
export type CashbackChoice = '' | 'useCashback' | 'accumulateCashback';

export type CashbackUse = {
  /** There is something to spend or to earn with this cart. */
  isOffered: boolean;
  balance?: CashbackBalance;
  choice: CashbackChoice;
};

/** While no way to pay is chosen, every benefit is open. */
export const allowsCoupon = ({ sigla }: ChosenPaymentMethod, coupon?: Coupon): boolean =>
  !sigla || !coupon || coupon.paymentMethods.includes(sigla);

export const allowsCashback = (payment: ChosenPaymentMethod): boolean =>
  !payment.sigla || Boolean(paymentKindOf(payment).allowsCashback);

export const isEmptyBalance = (balance: CashbackBalance | undefined): boolean => balance?.currencyNoSymbol === '0,00';

export const isCashbackOffered = (
  usuario: Partial<Usuario> | null,
  { totalValueCashback }: Partial<Cart>,
  balance: CashbackBalance | undefined,
): boolean => Boolean(usuario?.cashbackAtivo) && Boolean(totalValueCashback || (balance && !isEmptyBalance(balance)));

/** What the order earns, as text; "" when the server does not say. */
export const earnedCashback = ({ totalValueCashback }: Partial<Cart>): string =>
  typeof totalValueCashback === 'number' ? moneyLabel(totalValueCashback) : '';
