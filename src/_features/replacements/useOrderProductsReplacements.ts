import { useEffect, useRef, useState } from 'react';
import { productQuantityIncrementer, type QuantityOperation } from '@/helpers/productQuantity';
import type { Id, Pedido, ProductSuggestion, ProposedProduct } from '@/records';
import { localStorageItems } from '@/services/storage';
import {
  choicesAmong,
  isBeyondStock,
  makeNewArrayOfProductsBeingUsedAsReplacement,
  orderPricesWith,
  type ProductsReplacements,
} from './replacementChoices';

/** The same in every record of this run of the app. */
const createdAt = new Date().toISOString();

type ReplacementChange = {
  productBeingReplacedId: Id;
  productToUseAsReplacement: ProposedProduct;
  operation: QuantityOperation;
};

export type ChangeReplacement = (change: ReplacementChange) => void;

type OrderWithSuggestions = { order: Pedido; productsWithSuggestions: ProductSuggestion[] };

/** What the person chooses for the missing products of an order. The phone keeps it for the last order that was opened. */
export function useOrderProductsReplacements({ order, productsWithSuggestions }: OrderWithSuggestions) {
  const [productsReplacements, setProductsReplacements] = useState(() => choicesAmong(productsWithSuggestions));
  const [isProductOutOfStockModalVisible, setIsProductOutOfStockModalVisible] = useState(false);
  // Presses that follow each other quickly, as of a held button, build on one another.
  const latest = useRef(productsReplacements);

  const keep = (choices: ProductsReplacements) => {
    latest.current = choices;
    setProductsReplacements(choices);
    const record = { orderCode: order.codigo, productsReplacements: choices, createdAt };
    localStorageItems.orderSuggestions.set(record).catch(() => undefined);
  };

  useEffect(() => {
    const untouched = latest.current;
    const restore = async () => {
      const stored = await localStorageItems.orderSuggestions.get().catch(() => null);
      if (latest.current !== untouched) return;
      keep(
        choicesAmong(productsWithSuggestions, stored?.orderCode === order.codigo ? stored.productsReplacements : {}),
      );
    };
    restore();
  }, []);

  const handleProductReplacementIncrementer: ChangeReplacement = ({
    productBeingReplacedId,
    productToUseAsReplacement: product,
    operation,
  }) => {
    const replacements = latest.current[productBeingReplacedId];
    const currentQuantity = replacements?.find(({ _id }) => _id === product._id)?.quantidade ?? 0;
    const quantity = productQuantityIncrementer({ currentQuantity, product, operation });
    if (operation === 'increment' && isBeyondStock(product, quantity)) {
      setIsProductOutOfStockModalVisible(true);
      return;
    }
    const changed = makeNewArrayOfProductsBeingUsedAsReplacement({
      newProductReplacementQuantity: quantity,
      productToUseAsReplacement: product,
      arrayOfProductsBeingUsedAsReplacement: replacements,
    });
    keep({ ...latest.current, [productBeingReplacedId]: changed });
  };

  const handleCancelProductSuggestions = (productId: Id) => keep({ ...latest.current, [productId]: null });

  return {
    productsReplacements,
    orderPrices: orderPricesWith(order, productsReplacements),
    handleProductReplacementIncrementer,
    handleCancelProductSuggestions,
    isProductOutOfStockModalVisible,
    setIsProductOutOfStockModalVisible,
  };
}
