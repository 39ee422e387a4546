import type { Reais } from '../../../src/records/common';
import type { PlaceProduct, ProductStatus, Variation } from '../../../src/records/product';

export type Option = [nome: string, preco?: Reais, status?: ProductStatus];

export type Choice = Pick<Variation, 'nome' | 'escolhaMin' | 'escolhaMax'> &
  Partial<Pick<Variation, 'tipoCalculo'>> & { opcoes: Option[] };

/** A product as a menu describes it; ids, place and category come with the place that sells it. */
export type Dish = Partial<
  Omit<PlaceProduct, '_id' | 'placeId' | 'produtoCategoriaId' | 'variacoes' | 'suggestedProducts'>
> & {
  nome: string;
  preco: Reais;
  choices?: Choice[];
  searchTags?: string[];
  /** Names of products of the same menu. */
  suggests?: string[];
  /** One unit for each order. */
  isLimited?: boolean;
};

export type Section = {
  nome: string;
  dishes?: Dish[];
  sections?: Section[];
  /** Stands above the other categories of a market. */
  isExclusive?: boolean;
};

export const dish = (nome: string, preco: Reais, descricao?: string, more: Partial<Dish> = {}): Dish => ({
  nome,
  preco,
  ...(descricao && { descricao }),
  ...more,
});

/** A product on offer; the old price is struck through. */
export const offer = (precoAntigo: Reais): Partial<Dish> => ({ isPromocao: true, precoAntigo });

export const chooseOne = (nome: string, opcoes: Option[]): Choice => ({ nome, escolhaMin: 1, escolhaMax: 1, opcoes });
export const chooseUpTo = (escolhaMax: number, nome: string, opcoes: Option[]): Choice => ({
  nome,
  escolhaMin: 0,
  escolhaMax,
  opcoes,
});
export const chooseFreely = (nome: string, opcoes: Option[]): Choice => ({
  nome,
  escolhaMin: 0,
  escolhaMax: -1,
  opcoes,
});
