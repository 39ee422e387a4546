import type { PaymentMethod } from '@/records';
import { groupPaymentMethods } from './paymentGroups';

const groupsOf = (...siglas: string[]) => {
  const groups = groupPaymentMethods(siglas.map((sigla, index) => ({ sigla, nome: `${index}` }) as PaymentMethod));
  return Object.fromEntries(Object.entries(groups).map(([name, methods]) => [name, methods.map(({ sigla }) => sigla)]));
};

test('methods are grouped by what their code says', () => {
  expect(
    groupsOf(
      ...['ELO_CREDITO', 'pix_carteiras_digitais', 'VISA_CREDITO', 'nupay', 'DINHEIRO', 'visa_debito', 'NUPAY'],
      ...['DINHEIRO', 'CARTAO_CREDITO_DEBITO', 'VALE_REFEICAO', 'MASTER_CREDITO'],
    ),
  ).toEqual({
    moneyNote: ['DINHEIRO'],
    digitalWallets: ['pix_carteiras_digitais', 'NUPAY'],
    creditCards: ['VISA_CREDITO', 'MASTER_CREDITO', 'ELO_CREDITO', 'CARTAO_CREDITO_DEBITO'],
    debitCards: ['visa_debito', 'CARTAO_CREDITO_DEBITO'],
  });
});

test('a method without a code spoils the whole list', () => {
  expect(() => groupPaymentMethods([{ nome: 'Pix' } as PaymentMethod])).toThrow();
});
