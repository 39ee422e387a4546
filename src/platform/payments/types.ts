type CardToTokenize = {
  cardholderName: string;
  number: string;
  /** Two digits each. */
  expirationMonth: string;
  expirationYear: string;
  cvv: string;
};

/** The `code` of the error when the person closes the payment's sheet. */
export const USER_CANCELLATION = 'USER_CANCELLATION';

/** The client of the company that keeps the cards. It hands out a nonce in place of a card, which pays once. */
export interface PaymentClient {
  /** Rejects when the company doesn't take the card. */
  tokenizeCard(card: CardToTokenize): Promise<string>;
  /** Asks the person to pay with Google Pay. Rejects, with `code` `USER_CANCELLATION` when they don't want to. */
  googlePay(): Promise<{ nonce: string }>;
}
// index exports: paymentClient. Browser: a sheet with "aprovar", "cancelar" and "falhar" plays Google Pay
