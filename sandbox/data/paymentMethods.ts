import type { CardBrand, PaymentMethod, PaymentMethodCatalogue } from '../../src/records/payment';
import { cdnImage } from './pictures/index.ts';
import type { StoredPlace } from './town.ts';

/** Paid in the app: wallets, the bank's one-click payment and saved cards. */
const ONLINE: Record<string, string> = {
  // The app knows Pix by this name.
  PIX_CARTEIRAS_DIGITAIS: 'PIX',
  GOOGLE_PAY_CARTEIRAS_DIGITAIS: 'Google Pay',
  PICPAY_CARTEIRAS_DIGITAIS: 'PicPay',
  MERCADO_PAGO_CARTEIRAS_DIGITAIS: 'Mercado Pago',
  AME_CARTEIRAS_DIGITAIS: 'Ame Digital',
  NUPAY: 'NuPay',
  GATEWAY: 'Cartão de crédito',
};

const ON_DELIVERY: Record<string, string> = {
  DINHEIRO: 'Dinheiro',
  MASTER_CREDITO: 'Mastercard crédito',
  VISA_CREDITO: 'Visa crédito',
  ELO_CREDITO: 'Elo crédito',
  HIPER_CREDITO: 'Hipercard crédito',
  BANESE_CREDITO: 'Banese crédito',
  AMERICAN_EXPRESS_CREDITO: 'American Express crédito',
  DINERS_CLUB_CREDITO: 'Diners Club crédito',
  MASTER_DEBITO: 'Mastercard débito',
  VISA_DEBITO: 'Visa débito',
  ELO_DEBITO: 'Elo débito',
  HIPER_DEBITO: 'Hipercard débito',
  BANESE_DEBITO: 'Banese débito',
  AMERICAN_EXPRESS_DEBITO: 'American Express débito',
  DINERS_CLUB_DEBITO: 'Diners Club débito',
  ALELO_VOUCHER: 'Alelo refeição',
  TICKET_VOUCHER: 'Ticket restaurante',
  VR_VOUCHER: 'VR refeição',
};

/** Brands of saved cards that no place takes at the door. */
const SAVED_CARDS_ONLY: Record<string, string> = {
  DISCOVER: 'Discover',
  UNION_PAY: 'UnionPay',
  JCB: 'JCB',
  MAESTRO: 'Maestro',
  MIR: 'Mir',
};

const PLACE_CARD = 'CARTAO_PROPRIO_CREDITO';

const BRANDS: Record<CardBrand, string> = {
  visa: 'VISA_CREDITO',
  mastercard: 'MASTER_CREDITO',
  'american-express': 'AMERICAN_EXPRESS_CREDITO',
  'diners-club': 'DINERS_CLUB_CREDITO',
  discover: 'DISCOVER',
  jcb: 'JCB',
  unionpay: 'UNION_PAY',
  maestro: 'MAESTRO',
  elo: 'ELO_CREDITO',
  mir: 'MIR',
  hiper: 'HIPER_CREDITO',
  hipercard: 'HIPER_CREDITO',
};

const methodsOf = (names: Record<string, string>): PaymentMethodCatalogue =>
  Object.fromEntries(
    Object.entries(names).map(([sigla, nome]): [string, PaymentMethod] => [
      sigla,
      { nome, sigla, imagem: cdnImage('pagamentos', nome) },
    ]),
  );

export const ONLINE_SIGLAS = Object.keys(ONLINE);

/** What a place can take, apart from saved cards, which its `isGatewayActive` allows. */
export const PLACE_SIGLAS = [...ONLINE_SIGLAS.filter((sigla) => sigla !== 'GATEWAY'), ...Object.keys(ON_DELIVERY)];

/** Every way in which an order can have been paid. */
export const PAYMENT_METHODS = methodsOf({
  ...ONLINE,
  ...ON_DELIVERY,
  ...SAVED_CARDS_ONLY,
  [PLACE_CARD]: 'Cartão da loja',
});

export const siglaOfBrand = (brand: CardBrand): string | undefined => BRANDS[brand];

/** Some places wrote their siglas in lower case. */
export function paymentMethodsOf(place: StoredPlace): PaymentMethod[] {
  return (place.formasPagamento ?? []).flatMap((sigla) => PAYMENT_METHODS[sigla.toUpperCase()] ?? []);
}

/** The same catalogue with the card that the place itself issues under its own name. */
export function paymentCatalogueOf(place: StoredPlace): PaymentMethodCatalogue {
  return { ...PAYMENT_METHODS, ...methodsOf({ [PLACE_CARD]: `Cartão ${place.nomeExibicao}` }) };
}
