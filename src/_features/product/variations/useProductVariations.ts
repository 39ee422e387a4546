import { useState } from 'react';
import type { CartProduct, PlaceProduct, Variation, VariationOption } from '@/records';
import { initialSelection, toggleOption } from './selection';

/** What the person has chosen of a product, starting from what the line holds that they change. */
export function useProductVariations(product: PlaceProduct, productToBeEdited?: CartProduct) {
  const [productVariationsMap, setProductVariationsMap] = useState(() => initialSelection(product, productToBeEdited));
  return {
    productVariationsMap,
    setProductVariationsMap,
    handleProductOptionToggle: (option: VariationOption, variation: Variation) =>
      setProductVariationsMap((chosen) => toggleOption(chosen, option, variation)),
  };
}
