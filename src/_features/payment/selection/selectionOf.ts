import { SIGLA_NUPAY } from '@/config/constants';
import type { PaymentSelection } from '@/records';

/** What a pressed way to pay means for the cart: a wallet is paid in its own app, and knows no change. */
export function selectionOf({ paymentMethod, changeValue, fundingSource }: PaymentSelection): PaymentSelection {
  const { sigla = '' } = paymentMethod;
  return sigla === SIGLA_NUPAY || sigla.includes('CARTEIRAS_DIGITAIS')
    ? { paymentMethod: { ...paymentMethod, isDigitalWalletPayment: true }, fundingSource }
    : { paymentMethod, changeValue, fundingSource };
}
