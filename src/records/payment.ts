import type { CdnImage, Id, Reais } from './common';

export type PaymentMethod = {
  /** Exactly "PIX" for Pix. */
  nome?: string;
  sigla: string;
  imagem: CdnImage;
};

/** By sigla. */
export type PaymentMethodCatalogue = Record<string, PaymentMethod>;

/** "CREDIT" or "DEBIT", once the person has authorised the bank's one-click payment. */
export type FundingSource = 'CREDIT' | 'DEBIT';

/**
 * A chosen way to pay, as the app keeps it for a cart; an empty record while nothing is chosen.
 * A saved card has only `sigla` "GATEWAY", `pagamentoOnline` and `cartao`.
 */
export type ChosenPaymentMethod = Partial<PaymentMethod> & {
  isDigitalWalletPayment?: boolean;
  pagamentoOnline?: boolean;
  cartao?: CreditCard;
  fundingSource?: FundingSource;
  /** One-time Google Pay token. */
  nonce?: string;
};

/** What the payment picker hands back. */
export type PaymentSelection = {
  paymentMethod: ChosenPaymentMethod;
  /** Cash handed over, 0 when no change is needed; absent for a wallet, which knows none. */
  changeValue?: Reais;
  fundingSource?: FundingSource;
};

export type PlaceOnlinePaymentInfo = {
  pagamentoOnlineIsAtivo: boolean;
  hasDigitalWalletPayment: boolean;
  /** Saved cards can be charged online. */
  isGatewayActive: boolean;
};

export type CreditCard = {
  _id: Id;
  siglaCartao: string;
  lastNumber: string;
  /** Up to 30 characters. */
  nickname?: string;
  /** Shown without a nickname. */
  nomeCartao: string;
  /** By the device's unique id; a device without an entry is asked for the CVV. */
  devices?: Record<string, { isValidated: boolean }>;
};

export type CardBrand =
  | 'visa'
  | 'mastercard'
  | 'american-express'
  | 'diners-club'
  | 'discover'
  | 'jcb'
  | 'unionpay'
  | 'maestro'
  | 'elo'
  | 'mir'
  | 'hiper'
  | 'hipercard';

export type CardTokenizeData = { tokenizeUrl: string; tokenizeToken: string };

export type GatewayTokenizeRequest = {
  /** Digits only. */
  pan: string;
  /** "08" */
  expiry_mm: string;
  /** "2029" */
  expiry_yyyy: string;
};

/** Any `result_code` but "ACCEPTED" is a refusal. */
export type GatewayTokenizeResult = { result_code: string; token?: string; truncated_card?: string };

/** Sent in this order. */
export type SaveCreditCardRequest = {
  cvc: string;
  nomeTitular: string;
  brand: CardBrand;
  token: string;
  truncatedCard: string;
  /** "000.000.000-00" */
  cpf: string;
  fingerprint: string;
  nickname: string;
};

/** Sent in this order. */
export type SaveCreditCardBraintreeRequest = {
  nomeTitular: string;
  nickname: string;
  cpf: string;
  nonce: string;
  cvc: string;
};

export type SaveCreditCardBraintreeResult = { r: boolean; truncatedCard?: string; errors?: string[] };

export type ValidateCardRequest = {
  cvc: string;
  truncatedCard: string;
  /** Whole cents. */
  valorTransacionado: number;
};

export type CardVerificationRequest = { cardId: Id; cvv: string };

/** "APPROVED", "REJECTED", "BLOCKED"; without a status the check has failed. */
export type CardVerificationResult = { status?: string };

/** The bank's authorisation page, a full address. */
export type NupayPreAuthorization = { redirectUri: string };

export type NupayRefreshTokenRequest = { userId: Id; code: string; state: string };
