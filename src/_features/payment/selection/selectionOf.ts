import { paymentKindOf } from '@/catalogue/payments/paymentKinds';
import type { PaymentSelection } from '@/records';

/** What a pressed way to pay means for the cart: a wallet is paid in its own app, and knows no change. */
export function selectionOf({ paymentMethod, changeValue, fundingSource }: PaymentSelection): PaymentSelection {
  return paymentKindOf(paymentMethod).isWallet
    ? { paymentMethod: { ...paymentMethod, isDigitalWalletPayment: true }, fundingSource }
    : { paymentMethod, changeValue, fundingSource };
}
