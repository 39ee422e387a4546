/*
 * Shows an order's lacking products as a list, with the countdown above it and the other changes,
 * the payment and the confirmation below. The choices live in useOrderProductsReplacements: a row
 * reports a change through its handlers, and the new productsReplacements and orderPrices flow
 * back down to rows and footer. The footer derives the difference from those prices and hands the
 * same figure to the payment summary and to the confirmation. Once the confirmation reports back
 * through onConfirm, isConfirming reaches the timer in the header, which then no longer leaves the
 * screen when the time ends.
 */
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { DialogWarning, Icon, PageWrapper, Text } from '@/_components';
import { OrderProduct } from '@/catalogue/orderProducts/OrderProduct';
import { colors, normalizeWidPx, PAGE_EDGE } from '@/config/theme';
import type { Pedido, ProductSuggestion } from '@/records';
import { useRouteParams } from '@/services/navigation';
import { Routes } from '@/services/navigation/routes';
import { OrderSuggestionsConfirmReplacements } from './confirm/OrderSuggestionsConfirmReplacements';
import { OrderSuggestionsPayment } from './confirm/OrderSuggestionsPayment';
import { OrderSuggestionsProductWithQuantityReplaced } from './OrderSuggestionsProductWithQuantityReplaced';
import { OrderSuggestionsProductWithSuggestions } from './OrderSuggestionsProductWithSuggestions';
import { OrderSuggestionsSection } from './OrderSuggestionsSection';
import { OrderSuggestionsTimer } from './OrderSuggestionsTimer';
import { differencePaidOf, type ProductsReplacements } from './replacementChoices';
import { useOrderProductsReplacements } from './useOrderProductsReplacements';

/**
 * One shared array, so that an order without suggestions gives the same reference on each render
 * instead of a fresh `[]`.
 */
const NONE: ProductSuggestion[] = [];

/** Here the person chooses what the place sends instead of products that it lacks, until the time for that is over. */
export function OrderSuggestions() {
  // The order is taken from the route's parameters; this component does not load it.
  const { order } = useRouteParams(Routes.orderSuggestions);
  const productsWithSuggestions = order.productsSuggestions ?? NONE;
  // The hook owns the choices and the prices that result from them. It also says when the low
  // stock dialog is up, while closing that dialog is done from here.
  const {
    productsReplacements,
    orderPrices,
    handleProductReplacementIncrementer,
    handleCancelProductSuggestions,
    isProductOutOfStockModalVisible,
    setIsProductOutOfStockModalVisible,
  } = useOrderProductsReplacements({ order, productsWithSuggestions });
  // Lifted up to here because the footer sets it and the header reads it: the timer gets it as
  // isHeld, and an end of the countdown during sending then doesn't take the person away from the
  // answer.
  const [isConfirming, setIsConfirming] = useState(false);
  const closeOutOfStock = () => setIsProductOutOfStockModalVisible(false);

  // The data array stays the same while choices change, so extraData names productsReplacements as
  // the other thing that the rows depend on. Rows are keyed by the lacking product's id, which is
  // also the key to its entry in productsReplacements; an entry may be null or absent, and the row
  // tells the two apart.
  return (
    <PageWrapper barTitle={`Alteração pedido ${order.codigo}`} capitalizeBarTitle={false} chevronDirection="left">
      <FlatList
        data={productsWithSuggestions}
        extraData={productsReplacements}
        keyExtractor={({ product }) => product._id}
        ListHeaderComponent={
          <OrderSuggestionsPageHeader
            order={order}
            productsWithSuggestions={productsWithSuggestions}
            isConfirming={isConfirming}
          />
        }
        renderItem={({ item: { product, productsSuggested } }) => (
          <>
            <OrderSuggestionsProductWithSuggestions
              productBeingReplaced={product}
              productsSuggested={productsSuggested}
              productReplacements={productsReplacements[product._id]}
              handleProductReplacementIncrementer={handleProductReplacementIncrementer}
              handleCancelProductSuggestions={handleCancelProductSuggestions}
            />
            <Band />
          </>
        )}
        ListFooterComponent={
          <OrderSuggestionsPageFooter
            order={order}
            orderPrices={orderPrices}
            productsReplacements={productsReplacements}
            productsWithSuggestions={productsWithSuggestions}
            onConfirm={() => setIsConfirming(true)}
          />
        }
      />
      <DialogWarning
        visible={isProductOutOfStockModalVisible}
        position="center"
        handleClose={closeOutOfStock}
        title="Ops!"
        description="Este item está com estoque baixo, por isso a quantidade para adicionar ao carrinho está limitada."
        primaryButton={{ textOne: 'entendi', onPress: closeOutOfStock }}
      />
    </PageWrapper>
  );
}

/**
 * A strip across the whole width between blocks. It stands outside the inset views so that the
 * page's edge doesn't shorten it.
 */
const Band = () => <View style={styles.band} />;

type OrderSuggestionsPageHeaderProps = {
  order: Pedido;
  productsWithSuggestions: ProductSuggestion[];
  /**
   * True from the moment the confirmation calls onConfirm; it is passed on to the timer as isHeld.
   */
  isConfirming: boolean;
};

/**
 * The section gets a length but no children: it draws just the heading, and the list's own rows
 * follow as its content. With no lacking products the heading goes too, while the timer stays. The
 * weighing notice depends on a flag of the order alone.
 */
const OrderSuggestionsPageHeader = ({
  order,
  productsWithSuggestions,
  isConfirming,
}: OrderSuggestionsPageHeaderProps) => (
  <>
    <OrderSuggestionsTimer order={order} isHeld={isConfirming} />
    <OrderSuggestionsSection title="produtos em falta" listLength={productsWithSuggestions.length} />
    {order.hasProductsSuggestionsWeighableWarning && (
      <View style={styles.warning}>
        <Icon name="error-outline" size={normalizeWidPx(20)} color={colors.warning20} />
        <Text look="small" style={styles.warningText}>
          {
            'Alguns produtos já foram pesados pelo estabelecimento.\nApós selecioná-los, o peso não poderá ser alterado.'
          }
        </Text>
      </View>
    )}
  </>
);

type OrderSuggestionsPageFooterProps = {
  order: Pedido;
  /**
   * The prices with the choices made so far, not those that the order came with.
   */
  orderPrices: { total: number; subtotal: number };
  productsReplacements: ProductsReplacements;
  productsWithSuggestions: ProductSuggestion[];
  /**
   * Called by the confirmation below; the page uses it to hold the timer.
   */
  onConfirm: () => void;
};

/**
 * The rest, `choices`, is productsReplacements and productsWithSuggestions. Both children at the
 * bottom need the pair, so a prop added to this type and not taken out by name here goes to both
 * of them as well.
 */
function OrderSuggestionsPageFooter({ order, orderPrices, onConfirm, ...choices }: OrderSuggestionsPageFooterProps) {
  // An order may lack either list. The empty default gives length 0, and the section then renders
  // nothing, its Band included.
  const { productsQuantityExchanged = [], productsAddedBySeparator = [] } = order;
  const { total, subtotal } = orderPrices;
  // Worked out once for both children, so that the difference shown is the one confirmed. The
  // payment gets the order as it came, since it also shows the previous price; the confirmation
  // gets a copy in which differencePaid and totalPrice carry the new values. The order from the
  // route is not changed.
  const differencePaid = differencePaidOf(order, orderPrices);
  return (
    <>
      <OrderSuggestionsSection title="itens alterados" listLength={productsQuantityExchanged.length}>
        <View style={styles.inset}>
          {productsQuantityExchanged.map((product) => (
            <OrderSuggestionsProductWithQuantityReplaced key={product._id} product={product} />
          ))}
        </View>
        <Band />
      </OrderSuggestionsSection>
      <OrderSuggestionsSection title="itens adicionados" listLength={productsAddedBySeparator.length}>
        <View style={styles.inset}>
          {productsAddedBySeparator.map((product) => (
            <OrderProduct key={product._id} product={product} />
          ))}
        </View>
        <Band />
      </OrderSuggestionsSection>
      <OrderSuggestionsPayment
        {...choices}
        order={order}
        subtotal={subtotal}
        total={total}
        differencePaid={differencePaid}
        style={styles.payment}
      />
      <OrderSuggestionsConfirmReplacements
        {...choices}
        order={{ ...order, differencePaid, totalPrice: total }}
        subtotal={subtotal}
        onConfirm={onConfirm}
      />
    </>
  );
}

/**
 * The rows' horizontal edge is set by `inset` and by the warning's own margin rather than on the
 * list, which leaves the bands free to run from side to side.
 */
const styles = StyleSheet.create({
  band: { height: normalizeWidPx(8), backgroundColor: colors.verySoftGray },
  inset: { paddingHorizontal: PAGE_EDGE },
  warning: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalizeWidPx(10),
    marginBottom: normalizeWidPx(16),
    marginHorizontal: PAGE_EDGE,
    padding: normalizeWidPx(12),
    borderRadius: normalizeWidPx(8),
    backgroundColor: colors.warning10,
  },
  warningText: { flex: 1 },
  payment: { padding: normalizeWidPx(16) },
});
