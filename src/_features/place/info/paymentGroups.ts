import { SIGLA_DINHEIRO } from '@/config/constants';
import type { PaymentMethod } from '@/records';

/** A method goes into every group that it fits; one that fits none is not shown. */
export type PlacePaymentGroups = {
  /** At most one. */
  moneyNote: PaymentMethod[];
  digitalWallets: PaymentMethod[];
  creditCards: PaymentMethod[];
  debitCards: PaymentMethod[];
};

const isWallet = ({ sigla }: PaymentMethod) => sigla.toUpperCase().includes('CARTEIRAS_DIGITAIS') || sigla === 'NUPAY';

const cardsOf = (kind: 'CREDITO' | 'DEBITO', methods: PaymentMethod[]) =>
  methods
    .filter(({ sigla }) => sigla.toUpperCase().includes(kind))
    .sort((one, other) => Number(one.sigla < other.sigla) - Number(one.sigla > other.sigla));

export const groupPaymentMethods = (methods: PaymentMethod[]): PlacePaymentGroups => ({
  moneyNote: methods.filter(({ sigla }) => sigla === SIGLA_DINHEIRO).slice(0, 1),
  digitalWallets: methods.filter(isWallet),
  creditCards: cardsOf('CREDITO', methods),
  debitCards: cardsOf('DEBITO', methods),
});
