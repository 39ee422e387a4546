import type { DeliveryAddress } from './address';
import type { CdnImage, Id, Reais } from './common';
import type { PlaceRecord, TaxServiceConfig } from './place';
import type { PlaceProduct, ProductCashback, ProductStatus, Variation } from './product';

export type CartProductOption = {
  _id: Id;
  produtoOpcaoId: Id;
  nome: string;
  preco: Reais;
  /** The price shows only where this is true. */
  isDisponivel?: boolean;
  produtoOpcaoStatus: ProductStatus;
};

export type CartProductVariation = {
  _id: Id;
  produtoVariacaoId: Id;
  nome: string;
  isDisponivel?: boolean;
  opcoes: CartProductOption[];
};

/** One line of a cart or of an order. */
export type CartProduct = {
  /** Of the line; the product's own is `produtoId`. */
  _id: Id;
  produtoId: Id;
  nome: string;
  imagem?: CdnImage;
  /** Kilograms when `isPesavel`. */
  quantidade: number;
  isPesavel?: boolean;
  precoUnitario: Reais;
  precoTotal: Reais;
  precoAntigo?: Reais;
  isPromocao?: boolean;
  observacao?: string;
  isDisponivel?: boolean;
  hasVariacaoOrOpcaoIndisponivel?: boolean;
  produtoControlaEstoque?: boolean;
  produtoQtdEstoque?: number;
  produtoStatus?: ProductStatus;
  hasFreeDelivery?: boolean;
  cashback?: ProductCashback;
  variacoes: CartProductVariation[];
};

export type Cart = {
  /** Absent while nothing was put into it. */
  _id?: Id;
  place: PlaceRecord;
  /** Each with `precoEntrega`, `precoAntigo` and `isDisponivel` for this place. */
  addresses: DeliveryAddress[];
  produtos: CartProduct[];
  quantidadeProdutos: number;
  /** Products only. */
  precoTotal: Reais;
  precoTotalAntigo?: Reais;
  totalDiscount?: Reais;
  suggestedProducts?: PlaceProduct[];
  /** Cashback that this order earns. */
  totalValueCashback?: Reais;
  isPlaceAllowedToCashbackUsage: boolean;
  hasPlaceDigitalWallet: boolean;
  hasProductWithFreeDelivery: boolean;
  userFidelityCard?: { qtOrdersToReward: number; ordersIds: Id[] };
  isTaxService: boolean;
  taxServiceInfo?: TaxServiceConfig;
  lotteryTicketMinValue?: Reais;
};

export type ShoppingCartSummary = { _id: Id; place: PlaceRecord; quantidadeProdutos: number; precoTotal: Reais };
export type LatestShoppingCarts = { shoppingCarts: ShoppingCartSummary[]; productTotalCount: number };

/** For analytics: where a product's tile stands, as its list describes it. */
export type ProductTileAnalytics = {
  location?: string;
  viewSource?: string;
  viewAux?: string;
  viewPosition?: number;
  categoryId?: Id;
  categoryName?: string;
  /** Whose screen recommends the product. */
  parentProductId?: Id;
};

/** Where in the app a product was met. */
export type CartAnalytics =
  | {
      produtoCategoriaId?: Id;
      produtoCategoriaNome?: string;
      viewSource?: string;
      viewAux?: string | false;
      viewPosition?: number;
      layout: { layout: string; isNewUniqueBaseLayout: boolean };
      location: string;
    }
  | {
      location?: string;
      viewSource?: string;
      viewPosition?: number;
      viewAux?: string;
      produtoCategoriaId?: Id;
      produtoCategoriaNome?: string;
      layout: string;
    }
  | (ProductTileAnalytics & { layout: string });

export type AddProductPayload = {
  /** Absent or "": there is no cart yet. */
  carrinhoId?: Id | '';
  produtoId: Id;
  /** The product's variations with the chosen options alone. */
  variacoes: Variation[];
  quantidade: number;
  observacao: string;
  analytics: CartAnalytics;
  shouldFetchAddress: true;
};

export type EditProductPayload = {
  carrinhoId: Id;
  /** The line's `_id`. */
  produtoCarrinhoId: Id;
  /** Empty: the line keeps its options. */
  variacoes: Variation[];
  /** The line's new total; 0 removes it. */
  quantidade: number;
  observacao: string;
  analytics: CartAnalytics;
};

export type AlterQuantityPayload = { carrinhoId: Id; produtoCarrinhoId: Id; quantidade: number };

export type CartDelivery =
  { endereco: DeliveryAddress; preco: Reais; isRetirada: false } | { isRetirada: true; preco: 0; endereco: null };

/** What to do when a product turns out to be lacking. */
export type WhenProductIsLacking = 'SUGGEST' | 'CANCEL';

export type FinalizeCartPayload = {
  carrinhoId: Id;
  entrega: CartDelivery;
  formaPagamento?: string;
  /** Cash handed over; 0: no change. */
  valorParaTroco?: Reais;
  observacao: string;
  cartaoId: Id | '';
  fingerprint?: string;
  latitude: number;
  longitude: number;
  isSemContato: false;
  useCashback: boolean;
  couponId: Id | '';
  promotionalCampaignId: Id | '';
  whenProductIsLacking?: WhenProductIsLacking;
  clearSaleSessionId?: string;
  fundingSource?: 'CREDIT' | 'DEBIT';
  nonce?: string;
  scheduleDelivery?: { deliveryScheduleAt: unknown; startEnd: unknown };
};

export type FinalizeResult = {
  pedidoId: Id;
  pedidoCodigo: string;
  codigo: string;
  wasTotallyPaidWithCashback: boolean;
  linkPagamento?: string;
};

type DifferentProduct = { _id: Id; nome: string; imagem?: CdnImage };

export type CartDiffOption = {
  nome: string;
  antes?: { nome: string; preco: Reais; status: string };
  depois: { preco: Reais; status: string; isDisponivel: boolean };
};

export type CartDiffVariation = {
  nome: string;
  hasDiff: boolean;
  produtoVariacaoIsAtivo: boolean;
  opcoes: CartDiffOption[];
};

/** What changed at the place since the cart was filled. */
export type CartDiff = {
  estoque: (DifferentProduct & { quantidade: number; produtoQtdEstoque: number })[];
  disponibilidade: DifferentProduct[];
  preco: { antes: DifferentProduct & { preco: Reais }; depois: { preco: Reais } }[];
  variacoes?: (DifferentProduct & { variacoes: CartDiffVariation[] })[];
  promotionalProductQuantityExceeded?: (DifferentProduct & { preco: Reais; quantidade: number })[];
  /** Takes the place of the open cart. */
  cart: Cart;
};

/** What the person reads of a cart that was not ordered: the server's report, and what the app has found out itself. */
export type CartChanges = Partial<CartDiff> & {
  /** Other products, quantities, options or notes than were confirmed. */
  produtos?: (DifferentProduct & { antes: string; depois: string })[];
  /** Parts of the bill, named as in the cart. */
  valores?: { nome: string; antes: string; depois: string }[];
};

export type RepeatOrderResult = {
  hasLimitedPromotionalProductRemoved: boolean;
  /** A text, shown when the flag is true. */
  promotionalProductsRemoved?: string;
  diffs?: CartDiff;
};
