import { moneyLabel } from '@/helpers';
import { stockOf } from '@/helpers/productQuantity';
import type { CartProduct, Id, PlaceProduct, Variation, VariationOption } from '@/records';

type SelectableOption = VariationOption & { selected?: boolean };

/** A variation as a person fills it in: its options by id, each knowing whether it is chosen. */
type SelectableVariation = Omit<Variation, 'opcoes'> & {
  opcoes: Record<Id, SelectableOption>;
  /** The person has tried to go on with too few or too many options, and has not corrected that yet. */
  error?: boolean;
};

/** What is chosen of a product, by the ids of its variations. */
export type ProductVariationsMap = Record<Id, SelectableVariation>;

/** One of several chosen options in a row: "Bacon (R$ 5,00), ". */
export function formatSelectedOptionLabel({ nome, preco }: VariationOption, isLast: boolean): string {
  const price = preco > 0 ? ` (${moneyLabel(preco)})` : '';
  return `${nome}${price}${isLast ? '' : ', '}`;
}

/** How many options a person may choose. `optionCount` counts those that are lacking too. */
export function productVariationDescription(escolhaMin: number, escolhaMax: number, optionCount: number): string {
  if (escolhaMin === escolhaMax) return `Selecione ${escolhaMin === 1 ? 'uma opção' : `${escolhaMin} opções`}`;
  if (escolhaMax === -1 || (escolhaMax >= optionCount && escolhaMin === 0)) return 'Escolha livre';
  const least = escolhaMin > 0 ? `No mínimo ${escolhaMin} ` : '';
  const most = escolhaMax > 0 && escolhaMax < optionCount ? `No máximo ${escolhaMax} ` : '';
  return least + most;
}

export const selectedOptions = (variation: Variation, productVariationsMap: ProductVariationsMap): VariationOption[] =>
  variation.opcoes.filter(({ _id }) => productVariationsMap[variation._id]?.opcoes[_id]?.selected);

/** Whether as many options are chosen as the variation asks for: neither fewer nor more. */
export function productVariationHasMinimumOptionsChecked(
  variation: Variation,
  productVariationsMap: ProductVariationsMap,
): boolean {
  const { length: count } = selectedOptions(variation, productVariationsMap);
  return count >= variation.escolhaMin && (variation.escolhaMax === -1 || count <= variation.escolhaMax);
}

/** Most lists leave out a product that is not in stock. */
export const isInStock = ({ status }: Pick<PlaceProduct, 'status'>): boolean => status !== 'EM_FALTA';

/** Whether a line of a cart asks for more than there is. */
export const isAboveStock = ({ quantidade, produtoControlaEstoque, produtoQtdEstoque }: CartProduct): boolean =>
  quantidade > stockOf({ controlaEstoque: produtoControlaEstoque, qtdEstoque: produtoQtdEstoque });
