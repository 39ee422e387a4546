import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon, Text, Touchable } from '@/_components';
import { ProductTagFreeDelivery } from '@/catalogue/products/ProductTagFreeDelivery';
import { colors, normalizeWidPx } from '@/config/theme';
import { moneyLabel } from '@/helpers';
import { stockOf } from '@/helpers/productQuantity';
import { Path, Svg } from '@/platform/drawing';
import type { PlaceProduct } from '@/records';

const FEW = 5;

type ProductDetailsProps = {
  product: PlaceProduct;
  /** Stands between price and description; only markets have something there. */
  children?: ReactNode;
};

/** Everything about a product that is there to be read. */
export function ProductDetails({ product, children }: ProductDetailsProps) {
  const { isFirstPurchase, isFirstPurchaseInPlace, status } = product;
  const isRunningOut = stockOf(product) <= FEW && status === 'ATIVO';
  return (
    <View style={styles.details}>
      {product.hasFreeDelivery && (
        <View style={styles.pill}>
          <ProductTagFreeDelivery width={30} height={20} />
          <Text look="label" color="midGreen">
            compre e ganhe frete grátis
          </Text>
        </View>
      )}
      {(isFirstPurchase || isFirstPurchaseInPlace) && (
        <View style={styles.pill}>
          <ProductTagFirstOrder />
          <Text look="label" color="brand20">
            {isFirstPurchaseInPlace ? 'Primeiro pedido no estabelecimento' : 'Primeiro pedido no App'}
          </Text>
        </View>
      )}
      <Text role="heading" look="title" color="defaultGray50">
        {product.nome}
      </Text>
      <View style={styles.prices}>
        <ProductPrice product={product} />
        {isRunningOut && <ProductLastUnits />}
      </View>
      {children}
      {product.descricao && <ProductDescription text={product.descricao} />}
    </View>
  );
}

function ProductPrice({ product }: { product: PlaceProduct }) {
  const { apartirDe, apartirDeAntigo, preco, precoAntigo, isPesavel, isPromocao } = product;
  return (
    <Text look="title" color="newBrandRed" style={styles.price}>
      {apartirDe ? <Text look="small">{'A partir de  '}</Text> : null}
      {moneyLabel(apartirDe || preco)} {isPesavel && '/kg'}
      {'  '}
      {isPromocao && precoAntigo ? (
        <Text look="small" style={styles.struck}>
          {moneyLabel(apartirDeAntigo || precoAntigo)}
        </Text>
      ) : null}
    </Text>
  );
}

const ProductLastUnits = () => (
  <View style={styles.lastUnits}>
    <Icon name="local-fire-department" size={normalizeWidPx(16)} color={colors.newBrandRed} />
    <Text look="tiny" color="newBrandRed">
      últimas unidades
    </Text>
  </View>
);

/** A medal. */
const ProductTagFirstOrder = () => (
  <Svg width={14} height={14} viewBox="0 0 14 14">
    <Path d="M2.5 0h3l1.5 3.1L8.5 0h3L9.3 4.7a4.7 4.7 0 0 0-4.6 0z" fill="#9B4DEE" />
    <Path
      d="M7 4.8a4.6 4.6 0 1 0 0 9.2 4.6 4.6 0 0 0 0-9.2zm0 1.7.9 1.9 2 .3-1.5 1.4.4 2L7 11.1l-1.8 1 .4-2-1.5-1.4 2-.3z"
      fill="#9B4DEE"
      fillRule="evenodd"
    />
  </Svg>
);

const FOLDED_LINES = 3;

function ProductDescription({ text }: { text: string }) {
  const [isOpen, setIsOpen] = useState(false);
  const [foldedHeight, setFoldedHeight] = useState(0);
  const [wholeHeight, setWholeHeight] = useState(0);
  return (
    <View>
      <Text
        numberOfLines={isOpen ? undefined : FOLDED_LINES}
        onLayout={({ nativeEvent }) => !isOpen && setFoldedHeight(nativeEvent.layout.height)}
      >
        {text}
      </Text>
      {/* The whole text, unseen: its height tells whether the text on show is cut. */}
      <Text
        aria-hidden
        onLayout={({ nativeEvent }) => setWholeHeight(nativeEvent.layout.height)}
        style={styles.measured}
      >
        {text}
      </Text>
      {wholeHeight > foldedHeight + 1 && (
        <Touchable hitSlop={12} onPress={() => setIsOpen(!isOpen)} style={styles.fold}>
          <Text look="label" face="montserratBold" color="newBrand">
            {isOpen ? 'ver menos' : 'ver mais'}
          </Text>
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  details: { gap: normalizeWidPx(10), paddingTop: normalizeWidPx(14) },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: normalizeWidPx(8),
    paddingHorizontal: normalizeWidPx(10),
    paddingVertical: normalizeWidPx(5),
    borderRadius: normalizeWidPx(16),
    backgroundColor: colors.sutil,
  },
  prices: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidPx(10) },
  price: { flex: 1 },
  struck: { textDecorationLine: 'line-through' },
  lastUnits: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalizeWidPx(4),
    paddingHorizontal: normalizeWidPx(8),
    paddingVertical: normalizeWidPx(4),
    borderRadius: normalizeWidPx(14),
    borderWidth: 1,
    borderColor: colors.lightGrayToBorder,
  },
  measured: { position: 'absolute', right: 0, left: 0, opacity: 0 },
  fold: { alignSelf: 'flex-start', paddingVertical: normalizeWidPx(4) },
});
