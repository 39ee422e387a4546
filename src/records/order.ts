import type { CartProduct, WhenProductIsLacking } from './cart';
import type { CdnImage, DateTime, Id, Reais } from './common';
import type { FeatureFeedbackMetric } from './engagement';
import type { PlaceAddress, PlaceRecord, TaxServiceConfig } from './place';

export type OrderStatus =
  | 'AGUARDANDO_APROVACAO'
  | 'PAGAMENTO_PENDENTE'
  | 'ALTERACAO_PENDENTE_PAGAMENTO'
  | 'PROCESSANDO_PAGAMENTO'
  | 'REJEITADO'
  | 'APROVADO'
  | 'EM_SEPARACAO'
  | 'EM_PRODUCAO'
  | 'PRONTO'
  | 'A_CAMINHO'
  | 'ENTREGUE'
  | 'CANCELADO'
  | 'CANCELADO_PAGAMENTO_EXPIRADO';

export type OrderProductLine = CartProduct;

/** A product proposed in place of a missing one. */
export type ProposedProduct = {
  _id: Id;
  nome: string;
  imagem?: CdnImage;
  /** Of one unit, or of one kilogram. */
  preco: Reais;
  precoAntigo?: Reais;
  isPromocao?: boolean;
  /** Missing or below 0: no limit. */
  qtdEstoque?: number;
  isPesavel?: boolean;
  multipleForSaleInGram?: number;
  hasFreeDelivery?: boolean;
};

export type ProductSuggestion = { product: OrderProductLine; productsSuggested: ProposedProduct[] };

export type ProductQuantityExchange = {
  _id: Id;
  nome: string;
  isPesavel?: boolean;
  imagem?: CdnImage;
  oldValues: { preco: Reais; quantidade: number };
  newValues: { preco: Reais; quantidade: number };
};

/** "TICKET" may still be made, "AVALIACAO" is made, "MODERACAO" is being looked at. */
type PlaceAvaliacaoStatus = 'TICKET' | 'AVALIACAO' | 'MODERACAO';

export type AvaliacaoQuesito = { questao: string; tipoResposta: 'ESTRELAS' | 'SIMNAO' };

export type Avaliacao = {
  _id: Id;
  status: PlaceAvaliacaoStatus;
  quesitos: AvaliacaoQuesito[];
  notaFinal?: number;
  comentarioUsuario?: string;
  isExcluida?: boolean;
  createdAt: DateTime;
};

export type ChatEvaluationAnswerStatus = 'AWAITING' | 'ANSWERED' | 'IGNORED';

export type OrderScheduleDelivery = { dayName: string; dayNumber: string; monthName: string; schedule: string };

export type OrderHints = { wasOrderItensLackingModalSeen?: boolean };

export type Pedido = {
  _id: Id;
  /** 6 of A-Z and 0-9. */
  codigo: string;
  usuarioId?: Id;
  status: OrderStatus;
  createdAt: DateTime;
  /** Sent back unchanged when the person confirms or denies the delivery. */
  updatedAt: DateTime;
  placeId: Id;
  place: PlaceRecord;

  entrega: { isRetirada: boolean; preco?: Reais; endereco?: PlaceAddress };
  latitudeUsuario?: number;
  longitudeUsuario?: number;
  observacao?: string;
  /** An empty record when nothing was scheduled. */
  scheduleDelivery?: OrderScheduleDelivery | Record<string, never>;
  horarioEntregue?: DateTime;
  entregueAt?: DateTime;
  usuarioRecebeu: boolean;
  usuarioNaoRecebeu?: boolean;
  /** Placed while the place was closed. */
  isFinalizadoFechado?: boolean;

  precoProdutos: Reais;
  /** Before cashback and coupon. */
  precoTotal: Reais;
  precoTotalAntigo?: Reais;
  precoTotalCupomDescontado?: Reais;
  precoTotalCashbackDescontado?: Reais;
  awaitingPaymentPrice?: Reais;
  refundValue?: Reais;
  isTaxService?: boolean;
  taxServiceInfo?: TaxServiceConfig;
  /** "Executada": cashback was spent; any other type: it was earned. */
  cashbackPedido?: { transactionType: string; totalValueCashbackUsed?: Reais; totalValueCashback?: Reais };
  cupomPedido?: { valueOfDiscountCoupon: Reais };

  formaPagamento: string;
  isOnlinePayment?: boolean;
  pagamentoOnline?: { siglaCartao: string; lastNumber: string };
  creditCardId?: Id;
  /** Pix code; for NuPay and PicPay a link that wins over `linkPagamento`. */
  chavePagamento?: string;
  linkPagamento?: string;
  pagamentoExpiraEm?: DateTime;
  valorParaTroco?: Reais;

  produtos: OrderProductLine[];
  productsCanceled?: OrderProductLine[];
  whenProductIsLacking?: WhenProductIsLacking;
  separateOrderId?: string;
  isToSeparator?: boolean;
  hasProductCanceled?: boolean;

  canceladoUsuario?: boolean;
  aprovacao?: { mensagem?: string };
  eventos?: { evento: string; observacao?: string }[];
  avaliacao?: Avaliacao;

  chatId?: Id;
  hasBriselAccess?: boolean;
  chatEvaluation?: { answerStatus: ChatEvaluationAnswerStatus; evaluation?: number };
  /** In the list only. */
  quantityOfUnreadMessages?: number;

  metric?: FeatureFeedbackMetric;
  isMarketFeatureFeedbackAvailable?: boolean;
  isProductReplacementFeatureFeedbackAvailable: boolean;

  orderNeedsChanges?: boolean;
  isSuggestionAvailableToUser?: boolean;
  hasUserConfirmedSuggestion?: boolean;
  productsSuggestions?: ProductSuggestion[];
  productsQuantityExchanged?: ProductQuantityExchange[];
  productsAddedBySeparator?: OrderProductLine[];
  suggestedAt?: DateTime;
  suggestionExpiresAt?: DateTime;
  hasProductsSuggestionsWeighableWarning?: boolean;
  priceBeforeSeparation?: Reais;
  paymentDiff?: { priceBeforeSeparation: Reais };
  hints?: OrderHints;
};

/** An order as the paged list sends it: what a row shows, and no more. */
export type OrderListEntry = Pick<
  Pedido,
  | '_id'
  | 'codigo'
  | 'status'
  | 'placeId'
  | 'place'
  | 'precoProdutos'
  | 'precoTotal'
  | 'createdAt'
  | 'formaPagamento'
  | 'usuarioRecebeu'
> &
  Partial<Pedido>;

export type OrdersPage = { data: OrderListEntry[]; totalCount: number };

export type PlaceReview = {
  _id: Id;
  usuario: { nome?: string };
  notaFinal: number;
  createdAt: DateTime;
  comentarioUsuario?: string;
  respostaPlace?: string;
};

export type PlaceReviews = { comentarios: PlaceReview[]; qtdAvaliacoes: number };

/** One answer for each question, in its order: stars, or yes and no. */
export type EvaluationAnswer = number | boolean;
export type EvaluationPayload = { avaliacaoId: Id; respostas: EvaluationAnswer[]; comentario: string };

export type HelpSubOption = 'ITEM_INCOMPLETO_OU_NAO_ENTREGUE' | 'ITEM_VEIO_ERRADO' | 'NAO_RESPEITARAM_A_OBSERVACAO';

export type HelpTicket = {
  opcao: string;
  detalhes: string;
  subOpcao?: HelpSubOption;
  /** Up to three data URIs. */
  files?: string[];
};

export type ConfirmSuggestionsPayload = {
  /** Missing products that were cancelled or left open. */
  canceledProductsIds: Id[];
  /** By the missing product's id. */
  replacedProducts: Record<Id, { _id: Id; quantidade: number; preco: Reais }[]>;
  payment: {
    nonce?: string;
    changeValue?: Reais;
    fingerprintHash?: string;
    paymentMethod: string;
    creditCardId?: Id;
  };
  precoTotal: Reais;
};
