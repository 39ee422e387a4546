import {
  type ProductVariationsMap,
  productVariationHasMinimumOptionsChecked,
  selectedOptions,
} from '@/catalogue/products/productRules';
import type { CartProduct, PlaceProduct, Variation, VariationOption } from '@/records';

/** One option and no more: choosing another moves the choice. Everything else is ticked and unticked. */
export const isSingleChoice = ({ escolhaMin, escolhaMax }: Pick<Variation, 'escolhaMin' | 'escolhaMax'>): boolean =>
  escolhaMin === 1 && escolhaMax === 1;

/** What stands chosen when a product opens: nothing, or what the cart's line holds as far as it can still be had. */
export function initialSelection({ variacoes = [] }: PlaceProduct, line?: CartProduct): ProductVariationsMap {
  const isOrdered = (variation: Variation, { _id, status }: VariationOption) =>
    status === 'ATIVO' &&
    line?.variacoes.some(
      ({ produtoVariacaoId, opcoes }) =>
        produtoVariacaoId === variation._id &&
        opcoes.some((option) => option.produtoOpcaoId === _id && option.produtoOpcaoStatus === 'ATIVO'),
    ) === true;
  const optionsOf = (variation: Variation) =>
    variation.opcoes.map((option) => [option._id, { ...option, selected: isOrdered(variation, option) }]);
  return Object.fromEntries(
    variacoes.map((variation) => [variation._id, { ...variation, opcoes: Object.fromEntries(optionsOf(variation)) }]),
  );
}

/** The selection after a press on an option; the same one when the press changes nothing. */
export function toggleOption(
  selection: ProductVariationsMap,
  option: VariationOption,
  variation: Variation,
): ProductVariationsMap {
  const entry = selection[variation._id];
  const pressed = entry?.opcoes[option._id];
  if (!entry || !pressed || option.status !== 'ATIVO') return selection;

  const isSingle = isSingleChoice(variation);
  const hasRoom =
    isSingle || variation.escolhaMax === -1 || selectedOptions(variation, selection).length < variation.escolhaMax;
  if (!pressed.selected && !hasRoom) return selection;

  const others = isSingle
    ? Object.fromEntries(Object.entries(entry.opcoes).map(([id, other]) => [id, { ...other, selected: false }]))
    : entry.opcoes;
  const opcoes = { ...others, [option._id]: { ...pressed, selected: isSingle || !pressed.selected } };
  const changed = { ...selection, [variation._id]: { ...entry, opcoes } };
  const isStillWrong = entry.error && !productVariationHasMinimumOptionsChecked(variation, changed);
  return { ...changed, [variation._id]: { ...entry, opcoes, error: isStillWrong } };
}

/** Marks a variation that has too few or too many options. */
export function markVariation(selection: ProductVariationsMap, { _id }: Variation): ProductVariationsMap {
  const entry = selection[_id];
  return entry ? { ...selection, [_id]: { ...entry, error: true } } : selection;
}

/** The product's variations as the cart wants them: with the chosen options alone. */
export const chosenVariations = ({ variacoes = [] }: PlaceProduct, selection: ProductVariationsMap): Variation[] =>
  variacoes
    .map((variation) => ({ ...variation, opcoes: selectedOptions(variation, selection) }))
    .filter(({ opcoes }) => opcoes.length > 0);
