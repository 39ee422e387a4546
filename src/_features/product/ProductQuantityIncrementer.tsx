import { StyleSheet, View } from 'react-native';
import { Icon, NumberIncrementer, Text, Touchable } from '@/_components';
import { useProductIncrementer } from '@/catalogue/products/useProductIncrementer';
import { colors, normalizeWidPx } from '@/config/theme';
import { productWeightLabel } from '@/helpers';
import { productQuantityIncrementer, type QuantityOperation, stockOf } from '@/helpers/productQuantity';
import type { PlaceProduct } from '@/records';
import type { PlaceRef, ProductScreenParams } from '@/services/navigation/routeParams';
import { useAppSelector } from '@/store';
import { selectPlaceCart } from '@/store/selectors';

const MULTIPLES = [1, 5, 10];

type ProductQuantityIncrementerProps = {
  product: PlaceProduct;
  place: PlaceRef;
  params: ProductScreenParams;
  productObservation: string;
};

/** How much of a market's product is in the cart, which every press changes. */
export function ProductQuantityIncrementer({
  product,
  place,
  params,
  productObservation,
}: ProductQuantityIncrementerProps) {
  const { quantity, handleIncrementer } = useProductIncrementer(product, place);
  // Not after a press on "adicionar", which shows its quantity at once, although the cart is still loading.
  const isCartLoading = useAppSelector((state) => selectPlaceCart(place._id)(state).status === 'loading') && !quantity;
  const { viewSource, viewPosition, viewAux, categoryId, categoryName } = params;
  const analytics = {
    location: 'Produto',
    viewSource,
    viewPosition,
    viewAux: viewAux || undefined,
    categoryId,
    categoryName,
  };
  const step = (operation: QuantityOperation, multipleToApply?: number) => () =>
    handleIncrementer({ operation, multipleToApply, analytics, productObservation });
  return (
    <View style={styles.controls}>
      {product.isPesavel && (
        <View style={styles.notice}>
          <Icon name="scale" size={normalizeWidPx(20)} color={colors.defaultGray70} />
          <Text look="small" style={styles.noticeText}>
            O valor final de compras por peso, pode ser alterado após a pesagem final estabelecimento.
          </Text>
        </View>
      )}
      <NumberIncrementer
        value={quantity}
        isProductWeighable={product.isPesavel}
        loading={isCartLoading}
        onLongPressDisabled
        onMinusPress={step('decrement')}
        onPlusPress={step('increment')}
        onPress={step('increment')}
      />
      <View style={styles.row}>
        {MULTIPLES.map((multipleToApply) => {
          const amount = productQuantityIncrementer({
            currentQuantity: 0,
            product,
            operation: 'increment',
            multipleToApply,
          });
          const isTooMuch = quantity + amount > stockOf(product);
          return (
            <Touchable
              key={`multiple-${multipleToApply}`}
              disabled={isCartLoading}
              onPress={step('increment', multipleToApply)}
              style={styles.quick}
            >
              <Text look="label" face="montserratBold" color="brand20" style={isTooMuch && styles.dimmed}>
                + {product.isPesavel ? productWeightLabel(amount) : amount}
              </Text>
            </Touchable>
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  controls: { gap: normalizeWidPx(10) },
  notice: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidPx(8) },
  noticeText: { flex: 1 },
  row: { flexDirection: 'row', gap: normalizeWidPx(10) },
  quick: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    height: 44,
    borderWidth: 1,
    borderColor: colors.defaultGray95,
    borderRadius: 22,
  },
  dimmed: { opacity: 0.6 },
});
