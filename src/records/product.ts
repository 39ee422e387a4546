import type { CdnImage, Id, Reais } from './common';
import type { PlaceRecord } from './place';

/** "EM_FALTA" is left out of most lists; any other status than these two is drawn, but cannot be pressed. */
export type ProductStatus = 'ATIVO' | 'EM_FALTA' | (string & {});

export type ProductCashback = { active: boolean; percentage: number };

export type VariationOption = { _id: Id; nome: string; preco: Reais; status: ProductStatus };

export type Variation = {
  _id: Id;
  nome: string;
  /** 0: optional. */
  escolhaMin: number;
  /** -1: no maximum. */
  escolhaMax: number;
  /** Whether all chosen options count towards the price, or only the dearest. */
  tipoCalculo: 'SOMA_TOTAL' | 'MAIOR_VALOR';
  status?: string;
  opcoes: VariationOption[];
};

export type PlaceProduct = {
  _id: Id;
  placeId: Id;
  /** In every list that spans places. */
  place?: PlaceRecord;
  produtoCategoriaId?: Id;
  produtoCategoria?: { nome: string }[];
  nome: string;
  descricao?: string;
  imagem?: CdnImage;
  /** Of one unit, or of one kilogram when `isPesavel`. */
  preco: Reais;
  precoAntigo?: Reais;
  /** Starting price, shown instead of `preco`. */
  apartirDe?: Reais;
  apartirDeAntigo?: Reais;
  isPromocao?: boolean;
  percentDesconto?: number;
  isSazonal?: boolean;
  isFirstPurchase?: boolean;
  isFirstPurchaseInPlace?: boolean;
  hasFreeDelivery?: boolean;
  cashback?: ProductCashback;
  status: ProductStatus;
  controlaEstoque?: boolean;
  /** Missing or -1: no limit. */
  qtdEstoque?: number;
  /** Quantities are kilograms. */
  isPesavel?: boolean;
  /** Weight step; missing or 0: 1000. */
  multipleForSaleInGram?: number;
  /** Starting weight in a market. */
  qtMinimumForSaleInGram?: number;
  /** Always there when the product was asked for by its id. */
  variacoes?: Variation[];
  suggestedProducts?: PlaceProduct[];
};

/** A menu category of a food place. */
export type ProductCategory = {
  _id: Id;
  nome: string;
  imagem?: CdnImage;
  /** Missing: top level. */
  parentId?: Id;
  cashbackAtivo?: boolean;
};

/** A section of a market place. */
export type PlaceCategory = {
  _id: Id;
  title: string;
  image?: CdnImage;
  /** 0: a leaf, which opens its products. */
  sizeCategoryTree: number;
  productsCount: number;
  data: PlaceProduct[];
};

export type PlaceCategoriesPage = { categories: PlaceCategory[] };

/** What a search inside one place finds. */
export type PlaceSearchResult = { produtos: PlaceProduct[]; categorias: ProductCategory[] };

export type PlacesSearchPage = { places: PlaceRecord[]; totalCount: number };
export type ProductsSearchPage = { products: PlaceProduct[]; totalCount: number };
