import { NumberIncrementerItem } from '@/_components';
import type { PlaceProduct, ProductTileAnalytics } from '@/records';
import { useProductIncrementer } from './useProductIncrementer';

type ProductItemQuantityIncrementerProps = { product: PlaceProduct; analytics?: ProductTileAnalytics };

/** The pill of a market's tiles. Every press changes the cart, and none opens the product beneath. */
export function ProductItemQuantityIncrementer({ product, analytics = {} }: ProductItemQuantityIncrementerProps) {
  const { quantity, handleIncrementer } = useProductIncrementer(product);
  return (
    <NumberIncrementerItem
      value={quantity}
      productStock={product.qtdEstoque}
      isProductWeighable={product.isPesavel}
      onLongPressDisabled
      onDecrementPress={() => handleIncrementer({ operation: 'decrement', analytics })}
      onIncrementPress={() => handleIncrementer({ operation: 'increment', analytics })}
    />
  );
}
