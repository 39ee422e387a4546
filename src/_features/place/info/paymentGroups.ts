import { methodsOfKind } from '@/catalogue/payments/methodsOfKind';
import { SIGLA_DINHEIRO, SIGLA_NUPAY } from '@/config/constants';
import type { PaymentMethod } from '@/records';

/** A method goes into every group that it fits; one that fits none is not shown. */
export type PlacePaymentGroups = {
  /** At most one. */
  moneyNote: PaymentMethod[];
  digitalWallets: PaymentMethod[];
  creditCards: PaymentMethod[];
  debitCards: PaymentMethod[];
};

const isWallet = ({ sigla }: PaymentMethod) =>
  sigla.toUpperCase().includes('CARTEIRAS_DIGITAIS') || sigla === SIGLA_NUPAY;

export const groupPaymentMethods = (methods: PaymentMethod[]): PlacePaymentGroups => ({
  moneyNote: methods.filter(({ sigla }) => sigla === SIGLA_DINHEIRO).slice(0, 1),
  digitalWallets: methods.filter(isWallet),
  creditCards: methodsOfKind('CREDITO', methods),
  debitCards: methodsOfKind('DEBITO', methods),
});
