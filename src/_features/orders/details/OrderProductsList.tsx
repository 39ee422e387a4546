import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon, Text, Touchable } from '@/_components';
import { OrderProducts } from '@/catalogue/orderProducts/OrderProducts';
import { colors, normalizeWidPx } from '@/config/theme';
import type { OrderProductLine, Pedido } from '@/records';

/** "hidden": there is nothing to fold. The others name what the button does. */
type AccordionStatus = 'hidden' | 'showMore' | 'showLess';

type OrderProductsListProps = {
  products: OrderProductLine[];
  canceledProducts?: OrderProductLine[];
  whenProductIsLacking?: Pedido['whenProductIsLacking'];
};

/** Everything that was ordered: what is sent, and what the place could not send. */
export function OrderProductsList({ products, canceledProducts = [], whenProductIsLacking }: OrderProductsListProps) {
  const canFold = canceledProducts.length > 0 && (products.length > 0 || Boolean(whenProductIsLacking));
  const [folding, setFolding] = useState({ canFold, isOpen: false });
  // When the first product is cancelled the list folds, whether it was open or not.
  if (folding.canFold !== canFold) setFolding({ canFold, isOpen: false });
  if (products.length === 0 && canceledProducts.length === 0) return null;
  const accordionStatus = canFold ? (folding.isOpen ? 'showLess' : 'showMore') : 'hidden';
  return (
    <View>
      <OrderProductsListTitle
        sentProductsLength={products.length}
        isAccordionDisabled={!canFold}
        whenProductIsLacking={whenProductIsLacking}
        accordionStatus={accordionStatus}
        handleOrderAccordionButtonPress={() => setFolding({ canFold, isOpen: !folding.isOpen })}
      />
      {/* Stays in the tree while it is folded, so that the lists inside keep their state. */}
      <View style={accordionStatus === 'showMore' && styles.folded}>
        <OrderProductsListCanceledProducts canceledProducts={canceledProducts} sentProductsLength={products.length} />
        <OrderProducts lines={products} />
      </View>
    </View>
  );
}

const CHOICES = { CANCEL: 'cancele o item', SUGGEST: 'sugerir itens' };

type OrderProductsListTitleProps = Pick<OrderProductsListProps, 'whenProductIsLacking'> & {
  sentProductsLength: number;
  isAccordionDisabled: boolean;
  accordionStatus: AccordionStatus;
  handleOrderAccordionButtonPress: () => void;
};

function OrderProductsListTitle({
  sentProductsLength,
  isAccordionDisabled,
  whenProductIsLacking,
  accordionStatus,
  handleOrderAccordionButtonPress,
}: OrderProductsListTitleProps) {
  return (
    <Touchable
      accessibilityRole={isAccordionDisabled ? 'none' : 'button'}
      aria-expanded={isAccordionDisabled ? undefined : accordionStatus === 'showLess'}
      disabled={isAccordionDisabled}
      onPress={handleOrderAccordionButtonPress}
      style={styles.heading}
    >
      <View style={styles.headingLine}>
        <Text look="section">detalhes do pedido</Text>
        {!isAccordionDisabled && (
          <Icon
            name={accordionStatus === 'showMore' ? 'expand-more' : 'expand-less'}
            size={normalizeWidPx(22)}
            color={colors.brand20}
          />
        )}
        <Text look="small" style={styles.count}>
          ({sentProductsLength} {sentProductsLength === 1 ? 'item' : 'itens'} no carrinho)
        </Text>
      </View>
      {accordionStatus === 'showMore' && whenProductIsLacking && (
        <Text look="small">
          em caso de falta:{' '}
          <Text face="montserratBold" color="newBrandRed">
            {CHOICES[whenProductIsLacking]}
          </Text>
        </Text>
      )}
    </Touchable>
  );
}

function OrderProductsListCanceledProducts({
  canceledProducts,
  sentProductsLength,
}: {
  canceledProducts: OrderProductLine[];
  sentProductsLength: number;
}) {
  if (canceledProducts.length === 0) return null;
  return (
    <>
      <Subtitle text="itens cancelados" />
      <OrderProducts lines={canceledProducts} />
      {sentProductsLength > 0 && <Subtitle text="itens enviados" />}
    </>
  );
}

const Subtitle = ({ text }: { text: string }) => (
  <Text look="name" color="newBrandRed" style={styles.subtitle}>
    {text}
  </Text>
);

const styles = StyleSheet.create({
  heading: { justifyContent: 'center', minHeight: 44, gap: normalizeWidPx(4) },
  headingLine: { flexDirection: 'row', alignItems: 'center' },
  count: { flex: 1, textAlign: 'right' },
  folded: { display: 'none' },
  subtitle: { marginVertical: normalizeWidPx(10) },
});
