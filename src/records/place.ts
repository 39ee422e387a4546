import type { CdnImage, Id, Reais } from './common';
import type { FeatureFeedbackMetric } from './engagement';

/** `totalCount` counts the whole list, never the page. */
export type PlaceListPage = { r?: true; data: PlaceRecord[]; totalCount: number };

export type PlaceRecord = {
  _id: Id;
  nomeExibicao: string;
  /** A market place: quantity controls on the tiles. */
  isUniqueBaseActive: boolean;
  hints: { layout?: 'FOOD_A' | 'UNIQUE_BASE_A' | 'UNIQUE_BASE_B' };

  // Members of every list
  avatar?: CdnImage;
  municipioId: Id;
  isAberto: boolean;
  /** Dimmed, cannot be opened. */
  isEmBreve?: boolean;
  isPlaceNovo?: boolean;
  /** "18:00", "SEG 18:00" or "" */
  proximaAbertura?: string;
  aceitaPedidosFechado: boolean;
  tempoEntregaLabel?: string;
  /** 0: free; absent: nothing is shown. */
  precoEntrega?: Reais;
  /** 0 to 5; 0 or absent: not rated yet. */
  notaAvaliacao?: number;
  formasPagamento?: string[];
  pagamentoOnlineIsAtivo: boolean;
  cashbackAtivo: boolean;
  fidelityCard?: { qtOrdersToReward: number; rewardValue: Reais };
  isExclusivo?: boolean;
  tagsCategoria?: string[];

  // Members of a profile
  descricao?: string;
  capa?: CdnImage;
  /** "23:00" or "" */
  proximoFechamento?: string;
  /** 0: none. */
  pedidoMinimo: Reais;
  entregaGratisAPartir?: Reais;
  tempoEntrega?: string;
  /** Exactly false: the address lies outside the area. */
  hasDeliveryAllowed?: boolean;
  isFavorito?: boolean;
  /** Offered for a person's first order only. */
  isPlaceOnPrimeiroPedido?: boolean;
  isAtivo: boolean;
  isDeliveryAtivo: boolean;
  /** Orders can be picked up. */
  aceitaRetiradaPedido: boolean;
  /** A person picks the products, so one may be lacking. */
  isSeparatorActive: boolean;
  tipoProducao?: 'SEPARACAO' | 'PRODUCAO';
  /** Saved cards are charged online. */
  isGatewayActive: boolean;
  scheduleDelivery?: ScheduleDeliveryConfig;
  taxServiceConfig?: TaxServiceConfig;
  metric?: FeatureFeedbackMetric;
  endereco?: PlaceAddress;
  municipio?: { _id?: Id; nome?: string; uf: string };
  showInApp?: { address: boolean };
  /** 11 or 10 digits without the country code; dialled before `telefone`. */
  celular?: string;
  telefone?: string;
  /** Travels as JSON text in share links. */
  localizacao?: unknown;
};

/** `isActive` without `isImmediateDelivery`: orders can only be scheduled. */
type ScheduleDeliveryConfig = { isActive: boolean; isAvailable: boolean; isImmediateDelivery: boolean };

export type PlaceAddress = {
  logradouro?: string;
  numero?: string;
  bairro?: string;
  cep?: string;
  municipio?: { nome: string; uf: string };
  municipioId?: Id;
  municipioNome?: string;
  referencia?: string;
};

/** A place's service fee. */
export type TaxServiceConfig = {
  type: 'FIXED' | 'PERCENTAGE';
  value: number;
  /** Strictly above or below; without it the fee is always due. */
  configMinimumOrder?: { value: Reais; billingType: 'ABOVE' | 'BELOW' };
};

/** `day`: "segunda-feira" and so on, in lower case. */
export type PlaceOpeningDay = { day: string; schedules?: { from: string; to: string }[] };

export type WorkSchedules = {
  spotlightWorkSchedules?: ScheduledDeliverySlot[];
  availableDays?: AvailableDay[];
  /** By `dayNumber`. */
  daysWorkSchedules?: Record<string, ScheduledDeliverySlot[]>;
};

export type AvailableDay = { _id: string; dayName: string; dayNumber: string | number };

export type ScheduledDeliverySlot = {
  _id: string;
  /** "Hoje" is shown alone. */
  dayName: string;
  dayNumber: string | number;
  monthNumber: string | number;
  monthName: string;
  /** "14:00 - 15:00" */
  schedule: string;
  /** These two are sent back as they came. */
  deliveryScheduleAt: unknown;
  startEnd: unknown;
};

export type AppCategory = {
  /** "RETROSPECTIVA": its name is not shown. */
  key: string;
  nome: string;
  imagem: CdnImage;
  /** Opened instead of a list. */
  hyperLink?: string;
  animar?: boolean;
};

export type Banner = {
  _id: Id;
  titulo: string;
  /** The search tag of its places; "PRIMEIRA_COMPRA": first-order products. */
  sigla: string;
  isAtivo: boolean;
  imagem: CdnImage;
  /** Only banners with one stand in the vertical layout. */
  imagemVertical?: CdnImage;
  hasHyperLink?: boolean;
  hyperLink?: string;
  /** "PRODUTO": products instead of places, in the vertical layout only. */
  bannerType?: string;
};

/** How a place came to be opened; sent in this order, members without a value are left out. */
export type PlaceViewInfo = {
  placeIsOpen?: boolean;
  /** "0.0" when not rated. */
  placeEvaluation: string;
  clickSourceList?: string;
  /** From "1". */
  clickSourceListPosition: string;
  isExclusivo?: boolean;
  pagamentoOnlineIsAtivo?: boolean;
  categoryInitials?: string;
  searchTerm?: string;
  listName?: string;
  listType?: string;
  positionInList?: number;
  viewSource?: string;
  viewPosition?: number;
  viewAux?: string | false;
  municipioId?: Id;
  municipioNome?: string;
  municipioUf?: string;
};
