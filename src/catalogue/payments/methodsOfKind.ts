import type { PaymentMethod } from '@/records';

/** The ways to pay whose sigla holds that word, "VISA_…" before "MASTER_…". */
export const methodsOfKind = (kind: 'CREDITO' | 'DEBITO' | 'VOUCHER', methods: PaymentMethod[]): PaymentMethod[] =>
  methods
    .filter(({ sigla }) => sigla.toUpperCase().includes(kind))
    .sort((one, other) => Number(one.sigla < other.sigla) - Number(one.sigla > other.sigla));
