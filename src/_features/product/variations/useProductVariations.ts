import { useState } from 'react';
import type { CartProduct, PlaceProduct, Variation, VariationOption } from '@/records';
import { initialSelection, toggleOption } from './selection';

/** The options that the person has chosen. Where a line of the cart is being changed, they start with that line's. */
export function useProductVariations(product: PlaceProduct, productToBeEdited?: CartProduct) {
  const [productVariationsMap, setProductVariationsMap] = useState(() => initialSelection(product, productToBeEdited));
  return {
    productVariationsMap,
    setProductVariationsMap,
    handleProductOptionToggle: (option: VariationOption, variation: Variation) =>
      setProductVariationsMap((chosen) => toggleOption(chosen, option, variation)),
  };
}
