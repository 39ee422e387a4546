import type { CdnImage, DateTime, Id, Reais } from './common';
import type { PlaceRecord } from './place';

export type Coupon = {
  _id: Id;
  code: string;
  /** Missing or 0: takes nothing off. */
  absoluteValue?: Reais;
  endDate: DateTime;
  minimumValueOfShoppingCart: Reais;
  /** Whether the cart named in the request reaches the minimum. */
  hasMinimumValueOfShoppingCart: boolean;
  /** Accepted siglas. */
  paymentMethods: string[];
  /** Shown when the chosen payment is not among them. */
  paymentMessage?: { message: string; paymentMethod: string };
  /** Whether the place named in the request accepts it. */
  isPlaceEligible: boolean;
  isAvailable: boolean;
  /** Present where the places that take the coupon can be listed. */
  promotionalCampaignId?: Id;
  /** "FIDELITY_CARD": the reward of a fidelity card. */
  promotionalCampaignCouponType?: string;
  /** The place of such a reward. */
  placeName?: string;
  /** Added by the app: the cart that it is tied to. */
  cartId?: Id;
};

export type CashbackBalance = {
  /** "R$" */
  currencySymbol: string;
  /** "12,50"; exactly "0,00" counts as empty. */
  currencyNoSymbol: string;
  currencyValue: Reais;
  /** "12" */
  reais: string;
  /** "50" */
  centavos: string;
};

export type CashbackStatementEntry = {
  _id: Id;
  tipo: 'CREDITO' | 'DEBITO';
  descricao: string;
  /** Formatted. */
  currency: string;
  created_at: DateTime;
};

export type CashbackStatementPage = { extratoTransacoes: CashbackStatementEntry[]; totalCount: number };

/** Money as formatted texts. */
export type CashbackTransaction = {
  dataDoLancamento: DateTime;
  pedidoCodigo: string;
  tipoDoLancamento: 'CREDITO' | 'DEBITO';
  valorCashback: string;
  valorTotalDoPedido: string;
  formaDePagamento: string;
};

export type FidelityCard = {
  _id: Id;
  place: PlaceRecord;
  qtOrdersToReward: number;
  ordersIds: Id[];
  rewardValue: Reais;
  expirationDate: DateTime;
  /** "COMPLETED", "EXPIRED", "USED"; any other: in progress. */
  status: string;
};

/** "FINISHED" asks for the expired and the used ones. */
export type FidelityCardListStatus = 'COMPLETED' | 'IN_PROGRESS' | 'FINISHED';

export type FidelityCardRegulation = { url: string };

/** Without an `image.publicId` nothing is shown. */
export type LotteryBanner = { image: CdnImage; linkUrl: string };
