/** A picture that ships with the app, to be handed to an image as it is; the empty text where there is none. */
type LocalPicture = number | '';

const iconPayMastercard = require('@/assets/img/payment/iconPayMastercard.png');
const iconPayVisa = require('@/assets/img/payment/iconPayVisa.png');
const iconPayBaneseCard = require('@/assets/img/payment/iconPayBaneseCard.png');
const iconPayAmex = require('@/assets/img/payment/iconPayAmex.png');
const iconPayDiners = require('@/assets/img/payment/iconPayDiners.png');
const iconPayHipercard = require('@/assets/img/payment/iconPayHipercard.png');
const iconPayElo = require('@/assets/img/payment/iconPayElo.png');

const LABELS: Record<string, number> = {
  MASTER_CREDITO: iconPayMastercard,
  MASTER_DEBITO: iconPayMastercard,
  VISA_CREDITO: iconPayVisa,
  VISA_DEBITO: iconPayVisa,
  BANESE_CREDITO: iconPayBaneseCard,
  BANESE_DEBITO: iconPayBaneseCard,
  AMERICAN_EXPRESS_CREDITO: iconPayAmex,
  AMERICAN_EXPRESS_DEBITO: iconPayAmex,
  AMEX: iconPayAmex,
  DINERS_CLUB_CREDITO: iconPayDiners,
  DINERS_CLUB_DEBITO: iconPayDiners,
  HIPER_CREDITO: iconPayHipercard,
  HIPER_DEBITO: iconPayHipercard,
  ELO_CREDITO: iconPayElo,
  ELO_DEBITO: iconPayElo,
  DISCOVER: require('@/assets/img/payment/iconPayDiscover.png'),
  UNION_PAY: require('@/assets/img/payment/iconPayUnionpay.png'),
  DINHEIRO: require('@/assets/img/payment/iconMoney.png'),
  PICPAY_CARTEIRAS_DIGITAIS: require('@/assets/img/payment/picpayLogo.png'),
  MERCADO_PAGO_CARTEIRAS_DIGITAIS: require('@/assets/img/payment/mercadoPagoPayment.png'),
  AME_CARTEIRAS_DIGITAIS: require('@/assets/img/payment/iconPayAmeDigital.png'),
};

const BIGGER_LABELS: Record<string, number> = {
  PICPAY_CARTEIRAS_DIGITAIS: require('@/assets/img/payment/picpayBiggerLogo.png'),
  MERCADO_PAGO_CARTEIRAS_DIGITAIS: require('@/assets/img/payment/mercadoPagoBiggerLogo.png'),
  AME_CARTEIRAS_DIGITAIS: require('@/assets/img/payment/ameBiggerLogo.png'),
};

/** The small picture of a payment method or card brand; without one, the server's own picture is drawn. */
export const getCardImageLabelsPath = (sigla: string): LocalPicture => LABELS[sigla] ?? '';

/** The large logo of a digital wallet. */
export const getCardImageBiggerLabelsPath = (sigla: string): LocalPicture => BIGGER_LABELS[sigla] ?? '';
