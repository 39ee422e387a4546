import { StyleSheet, View } from 'react-native';
import { Button, type ButtonProps, Icon, Text, Touchable } from '@/_components';
import { colors, normalizeWidPx, PAGE_EDGE, touchHeight } from '@/config/theme';
import { moneyLabel } from '@/helpers';
import type { PlaceProduct } from '@/records';
import { openCart } from '@/services/navigation';
import type { PlaceRef } from '@/services/navigation/routeParams';
import { useAppSelector } from '@/store';
import { selectIsCartChanging, selectPlaceCart } from '@/store/selectors';
import type { ProductPrices } from './prices';
import { quantityInBrackets, weightText } from './quantity/weightText';

type ProductFooterIncrementerProps = {
  place: PlaceRef;
  product: PlaceProduct;
  productQuantity: number;
  productPrices: ProductPrices;
  isEditingProduct: boolean;
  handleOpenQuantityModal: () => void;
  handleAddProduct: () => void;
};

/** How much of a dish, and the way into the cart. */
export function ProductFooterIncrementer({
  place,
  product,
  productQuantity,
  productPrices,
  isEditingProduct,
  handleOpenQuantityModal,
  handleAddProduct,
}: ProductFooterIncrementerProps) {
  const action = isEditingProduct ? 'salvar' : 'adicionar';
  const price = moneyLabel(productPrices.totalPrice);
  return (
    <View style={styles.bar}>
      <Touchable
        aria-label={`Quantidade: ${product.isPesavel ? weightText(productQuantity) : productQuantity}`}
        disabled={place.isPlaceOnPrimeiroPedido}
        onPress={handleOpenQuantityModal}
        style={[styles.quantity, place.isPlaceOnPrimeiroPedido && styles.fixed]}
      >
        {product.isPesavel ? (
          <>
            <Text face="montserratBold">{weightText(productQuantity)}</Text>
            <Icon name="sync" size={normalizeWidPx(20)} color={colors.brand20} />
          </>
        ) : (
          ['-', productQuantity, '+'].map((sign) => (
            <Text key={sign} face="montserratBold" size="sizeTitle01" color="brand20">
              {sign}
            </Text>
          ))
        )}
      </Touchable>
      <Button colorScheme="yellow" aria-label={`${action} ${price}`} onPress={handleAddProduct} style={styles.button}>
        <View style={styles.content}>
          <Text face="montserratBold" color="brand20">
            {action}
          </Text>
          <Text face="montserratBold" color="brand20">
            {price}
          </Text>
        </View>
      </Button>
    </View>
  );
}

/** For a market, where the quantity changes the cart at once: the footer only leads to the cart. */
export function ProductFooterCart({ place }: { place: PlaceRef }) {
  const { cart, status } = useAppSelector(selectPlaceCart(place._id));
  const isChanging = useAppSelector(selectIsCartChanging(place._id));
  // The sum of a cart that could not be loaded is not known.
  const isUnknown = !cart && status === 'failed';
  return (
    <View style={styles.bar}>
      <ProductCartButton
        cartTotalValue={isUnknown ? '' : moneyLabel(cart?.precoTotal ?? 0)}
        loading={isChanging || status === 'loading'}
        onPress={() => openCart(place)}
      />
    </View>
  );
}

const ProductCartButton = ({
  cartTotalValue,
  ...button
}: Omit<ButtonProps, 'children'> & { cartTotalValue: string }) => (
  <Button colorScheme="yellow" aria-label={`ver carrinho ${cartTotalValue}`} style={styles.button} {...button}>
    <View style={styles.content}>
      <View style={styles.disc}>
        <Icon name="shopping-cart" size={normalizeWidPx(16)} color={colors.white} />
      </View>
      <Text face="montserratBold" color="brand20" style={styles.cart}>
        ver carrinho
      </Text>
      <Text face="montserratBold" color="brand20">
        {cartTotalValue}
      </Text>
    </View>
  </Button>
);

type ProductListFooterProps = { product: PlaceProduct; productPrices: ProductPrices; productQuantity: number };

/** Shows what the total is made of, where options add to the price. */
export function ProductListFooterComponent({ product, productPrices, productQuantity }: ProductListFooterProps) {
  const { variationsPrice, totalPrice } = productPrices;
  if (variationsPrice <= 0) return null;
  const rows = [
    ['Produto', moneyLabel(product.preco)],
    ['Opções', `+ ${moneyLabel(variationsPrice)}`],
    [`Total${quantityInBrackets(productQuantity, product.isPesavel)}`, moneyLabel(totalPrice)],
  ];
  return (
    <View style={styles.totals}>
      <Text role="heading" look="title">
        totais
      </Text>
      {rows.map(([label, amount], index) => (
        <View key={label} style={[styles.total, index < rows.length - 1 && styles.line]}>
          <Text>{label}</Text>
          <Text face="montserratSemiBold">{amount}</Text>
        </View>
      ))}
    </View>
  );
}

const DISC = normalizeWidPx(32);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalizeWidPx(12),
    paddingHorizontal: PAGE_EDGE,
    paddingVertical: normalizeWidPx(10),
    borderTopWidth: 1,
    borderColor: colors.defaultGray90,
    backgroundColor: colors.white,
  },
  quantity: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: normalizeWidPx(8),
    minWidth: normalizeWidPx(104),
    height: touchHeight(48),
    paddingHorizontal: normalizeWidPx(16),
    borderWidth: 1,
    borderColor: colors.defaultGray95,
    borderRadius: normalizeWidPx(24),
  },
  fixed: { opacity: 0.3 },
  button: { flex: 1 },
  content: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: normalizeWidPx(20),
  },
  cart: { flex: 1, marginHorizontal: normalizeWidPx(10) },
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    width: DISC,
    height: DISC,
    borderRadius: DISC / 2,
    backgroundColor: colors.brand20,
  },
  totals: { gap: normalizeWidPx(4), paddingTop: normalizeWidPx(16) },
  total: { flexDirection: 'row', justifyContent: 'space-between', paddingVertical: normalizeWidPx(10) },
  line: { borderBottomWidth: 1, borderColor: colors.defaultGray90 },
});
