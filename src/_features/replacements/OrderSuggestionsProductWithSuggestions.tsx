/*
 * Lets the person settle one lacking product: take some quantity of the proposed ones or cancel
 * it. Nothing is stored here. The current choice comes in as productReplacements, and a press goes
 * out through the two handlers with the lacking product's id, after which the parent renders this
 * again with the new choice.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { InputRadio, NumberIncrementerItem, Text, Touchable } from '@/_components';
import { OrderProduct } from '@/catalogue/orderProducts/OrderProduct';
import { ProductCard } from '@/catalogue/products/ProductCard';
import { normalizeWidPx, PAGE_EDGE } from '@/config/theme';
import type { QuantityOperation } from '@/helpers/productQuantity';
import type { Id, OrderProductLine, PlaceProduct, ProposedProduct } from '@/records';
import type { ProductReplacement } from './replacementChoices';
import type { ChangeReplacement } from './useOrderProductsReplacements';

type OrderSuggestionsProductWithSuggestionsProps = {
  /**
   * Its _id names the entry that the handlers change; the proposals' ids only tell the
   * replacements within it apart.
   */
  productBeingReplaced: OrderProductLine;
  /**
   * May be empty: the heading and the row of cards are then left out, and cancelling is what
   * remains to choose.
   */
  productsSuggested: ProposedProduct[];
  /** null: the product is cancelled. */
  productReplacements: ProductReplacement[] | null | undefined;
  /**
   * Takes the operation, increment or decrement, and not the new quantity; the owner of the
   * choices works out the result.
   */
  handleProductReplacementIncrementer: ChangeReplacement;
  handleCancelProductSuggestions: (productId: Id) => void;
};

/** A product that the place lacks, what it has instead, and the way to do without. */
export function OrderSuggestionsProductWithSuggestions({
  productBeingReplaced,
  productsSuggested,
  productReplacements,
  handleProductReplacementIncrementer,
  handleCancelProductSuggestions,
}: OrderSuggestionsProductWithSuggestionsProps) {
  const { _id } = productBeingReplaced;
  // Compared with null strictly, because undefined means something else: no entry for this product
  // yet. A loose check would show an untouched product as cancelled.
  const isCancelled = productReplacements === null;
  // The quantity of a proposal is looked up by id and falls to 0 when the product is cancelled,
  // has no entry or has other replacements. With one entry of quantidade 2 for the second
  // proposal, the first card shows 0 and the second 2. The same proposal may stand under several
  // lacking products, and the handler therefore gets both ids.
  return (
    <View style={styles.block}>
      <OrderProduct product={productBeingReplaced} style={styles.inset} />
      {productsSuggested.length > 0 && (
        <>
          <Text look="name" style={styles.inset}>
            substituir por:
          </Text>
          <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.proposals}>
            {productsSuggested.map((proposal, index) => (
              <OrderSuggestionsProductSuggestionItem
                key={_id + proposal._id}
                item={proposal}
                index={index}
                productQuantity={productReplacements?.find((one) => one._id === proposal._id)?.quantidade ?? 0}
                onChange={(operation) =>
                  handleProductReplacementIncrementer({
                    productBeingReplacedId: _id,
                    productToUseAsReplacement: proposal,
                    operation,
                  })
                }
              />
            ))}
          </ScrollView>
        </>
      )}
      <Touchable
        accessibilityRole="radio"
        aria-checked={isCancelled}
        aria-label={`cancelar item ${productBeingReplaced.nome}`}
        onPress={() => handleCancelProductSuggestions(_id)}
        style={[styles.inset, styles.cancel]}
      >
        <InputRadio selected={isCancelled} />
        <Text>cancelar item</Text>
      </Touchable>
      <Text look="small" style={styles.inset}>
        Se optar por cancelar o item, seu valor será estornado
      </Text>
    </View>
  );
}

type OrderSuggestionsProductSuggestionItemProps = {
  item: ProposedProduct;
  index: number;
  /**
   * How much of this proposal is chosen for the one lacking product, 0 for none.
   */
  productQuantity: number;
  onChange: (operation: QuantityOperation) => void;
};

/**
 * Puts its own incrementer into the catalogue's card, so that presses change the replacement
 * choice through onChange. The cast is there for the card's product type and converts nothing at
 * run time. Stock and weighability are handed to the incrementer from the proposal itself.
 */
const OrderSuggestionsProductSuggestionItem = ({
  item,
  index,
  productQuantity,
  onChange,
}: OrderSuggestionsProductSuggestionItemProps) => (
  <ProductCard
    product={item as PlaceProduct}
    index={index}
    isIncrementerVisible
    CustomProductQuantityIncrementer={
      <NumberIncrementerItem
        value={productQuantity}
        productStock={item.qtdEstoque}
        isProductWeighable={item.isPesavel}
        onIncrementPress={() => onChange('increment')}
        onDecrementPress={() => onChange('decrement')}
        style={styles.quantity}
      />
    }
  />
);

/**
 * The block has no horizontal padding: its parts set their own margins, and the scrolling row has
 * its edge inside the content, so cards can slide right up to the screen's border.
 */
const styles = StyleSheet.create({
  block: { gap: normalizeWidPx(10), paddingBottom: normalizeWidPx(16) },
  inset: { marginHorizontal: PAGE_EDGE },
  proposals: { gap: normalizeWidPx(18), paddingHorizontal: PAGE_EDGE },
  quantity: { marginBottom: normalizeWidPx(82) },
  cancel: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidPx(10), minHeight: 44 },
});
