import { groupAvailableMethods } from './paymentMethods';

const listed = (...siglas: string[]) =>
  siglas.map((sigla) => ({ sigla, nome: sigla, imagem: { publicId: '', version: '' } }));
const ONLINE = { pagamentoOnlineIsAtivo: true, hasDigitalWalletPayment: false, isGatewayActive: true };

test('each way to pay stands in its groups, cards from Z to A', () => {
  const methods = listed(
    'NUPAY',
    'ELO_CREDITO',
    'VISA_CREDITO',
    'CHEQUE',
    'master_credito',
    'VISA_DEBITO',
    'ALELO_VOUCHER_DEBITO',
    'SODEXO_VOUCHER_CREDITO',
    'DINHEIRO',
    'PIX_CARTEIRAS_DIGITAIS',
  );
  const { isOnlinePaymentActive, hasDigitalWalletPayment, isGatewayActive, moneyBill, ...groups } =
    groupAvailableMethods(ONLINE, methods);
  expect({ isOnlinePaymentActive, hasDigitalWalletPayment, isGatewayActive }).toEqual({
    isOnlinePaymentActive: true,
    hasDigitalWalletPayment: false,
    isGatewayActive: true,
  });
  expect(moneyBill?.sigla).toBe('DINHEIRO');
  const siglas = Object.entries(groups).map(([group, members]) => [group, members.map(({ sigla }) => sigla)]);
  expect(Object.fromEntries(siglas)).toEqual({
    digitalWallets: ['NUPAY', 'PIX_CARTEIRAS_DIGITAIS'],
    creditCardsOnDelivery: ['master_credito', 'VISA_CREDITO', 'SODEXO_VOUCHER_CREDITO', 'ELO_CREDITO'],
    debitCardsOnDelivery: ['VISA_DEBITO'],
    vouchers: ['SODEXO_VOUCHER_CREDITO', 'ALELO_VOUCHER_DEBITO'],
  });
});
