import { settings } from '@/platform/settings';

// Payment methods
export const SIGLA_DINHEIRO = 'DINHEIRO';
export const SIGLA_PIX = 'PIX_CARTEIRAS_DIGITAIS';
export const SIGLA_NUPAY = 'NUPAY';
export const SIGLA_PICPAY = 'PICPAY_CARTEIRAS_DIGITAIS';
export const SIGLA_GOOGLE_PAY = 'GOOGLE_PAY_CARTEIRAS_DIGITAIS';
/** A saved card. */
export const SIGLA_GATEWAY = 'GATEWAY';

/** What a deep link may open, and what to tell a person who must sign in first. */
export const DEEP_LINK_REFERRENCE = {
  COUPON: {
    LOGIN_MESSAGE: 'Você precisa entrar em sua conta para visualizar seus cupons.',
  },
  PLACE: {
    LOGIN_MESSAGE: 'Você precisa logar ou entrar \ncomo visitante para visualizar o estabelecimento requisitado.',
  },
  BANNER: {
    LOGIN_MESSAGE: 'Você precisa logar ou entrar \ncomo visitante para visualizar o banner requisitado.',
  },
  CART: {
    LOGIN_MESSAGE: 'Você precisa logar ou entrar \ncomo visitante para visualizar o carrinho requisitado.',
  },
  CART_LIST: {
    LOGIN_MESSAGE: 'Você precisa entrar em sua conta para visualizar seus carrinhos.',
  },
} as const;

/** The search tag by which the server lists the places that accept online payment. */
export const PAGAMENTO_ONLINE_DISPONIVEL = 'PAGAMENTO_ONLINE_DISPONIVEL';

/** Kinds of place list; all but the first two are also the server's search tags. */
export const LISTA_TIPO = {
  PLACE_CATEGORIA: 'PLACE_CATEGORIA',
  CUPOM: 'CUPOM',
  PAGAMENTO_ONLINE: PAGAMENTO_ONLINE_DISPONIVEL,
  FRETE_GRATIS: 'FRETE_GRATIS',
  CASHBACK_ATIVO: 'CASHBACK_ATIVO',
  FIDELITY_CARD: 'FIDELITY_CARD',
} as const;

/** Kinds of a place's service fee, and on which side of an order value it is charged. */
export const TAX_SERVICE = {
  TYPE_TAX_SERVICE: { FIXED: 'FIXED', PERCENTAGE: 'PERCENTAGE' },
  TYPE_BILLING_FOR_MINIMUM_ORDER: { ABOVE: 'ABOVE', BELOW: 'BELOW' },
} as const;

/** How the chosen options of a variation add to the price: all of them, or only the dearest. */
export const TIPO_CALCULO = { SOMA_TOTAL: 'SOMA_TOTAL', MAIOR_VALOR: 'MAIOR_VALOR' } as const;

/** An order can be evaluated while its evaluation is a TICKET. */
export const PlaceAvaliacaoStatus = { TICKET: 'TICKET', AVALIACAO: 'AVALIACAO', MODERACAO: 'MODERACAO' } as const;

/** How an evaluation question is answered. */
export const TIPO_QUESITO_AVALIACAO = { ESTRELAS: 'ESTRELAS', SIMNAO: 'SIMNAO' } as const;

/** Whether a place picks products, as a market does, or cooks. */
export const PLACE_TIPO_PRODUCAO = { SEPARACAO: 'SEPARACAO', PRODUCAO: 'PRODUCAO' } as const;

/** As the first of a reply's errors: this version of the app is too old. */
export const MUST_UPDATE_APP = 'USUARIO_DEVE_ATUALIZAR_O_APLICATIVO';

/** Status of an option or variation that can be chosen. */
export const ATIVO = 'ATIVO';

export const DEFAULT_LIMIT_RESPONSE_SIZE = 21;

/** While true the home shows the season's products. */
export const isPeriodoSazonal = true;

/** Starts the data address of an attached picture; both JPEG types are named "jpg" there. */
export const BASE_64_PREFIX: Readonly<Record<string, string>> = {
  'image/png': 'data:image/png;base64,',
  'image/jpeg': 'data:image/jpg;base64,',
  'image/jpg': 'data:image/jpg;base64,',
};

export const IMG_ICON_PLUS_CIRCLE = { publicId: 'tarvodelivery/ico/icon-plus-circle.png', version: '' };

// Settings of the build
export const ENV = settings.ENV;
export const SEGMENT_KEY = settings.SEGMENT_KEY;
export const CLEAR_SALE_APP_KEY = settings.CLEAR_SALE_APP_KEY ?? '';
export const ONE_SIGNAL_DEVSTAGEPROD_APP_ID = settings.ONE_SIGNAL_DEVSTAGEPROD_APP_ID ?? '';
export const SENTRY_DSN = settings.SENTRY_DSN ?? '';
export const PRIVACY_POLICY_URL = settings.PRIVACY_POLICY_URL ?? '';
export const BE_A_PARTNER_URL = settings.BE_A_PARTNER_URL ?? '';
export const BE_A_COURIER_URL = settings.BE_A_COURIER_URL ?? '';
export const JOB_OPENINGS_URL = settings.JOB_OPENINGS_URL ?? '';
export const TERMS_OF_USE_URL = settings.TERMS_OF_USE_URL ?? '';
export const AvatarIconGeneratorUrl = settings.AVATAR_ICON_GENERATOR_URL ?? '';
