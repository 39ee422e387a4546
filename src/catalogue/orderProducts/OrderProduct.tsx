import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon, Picture, Text, Touchable } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';
import { moneyLabel } from '@/helpers';
import type { CartProductOption, CartProductVariation, OrderProductLine } from '@/records';
import { ImgProdutoThumb } from '@/services/images';
import { useAppSelector } from '@/store';
import { ProductTagFreeDelivery } from '../products/ProductTagFreeDelivery';
import { isAboveStock } from '../products/productRules';

const LACKING = 'Em falta';

/** Grams of what is weighed, else how many. */
export const lineQuantity = ({ isPesavel, quantidade }: OrderProductLine): string =>
  isPesavel ? `${Math.round(quantidade * 1000)}g` : `${quantidade}x`;

const badgeOf = (line: OrderProductLine) =>
  line.isDisponivel === false ? LACKING : isAboveStock(line) && 'Baixo estoque';

type OrderProductProps = {
  product: OrderProductLine;
  /** Without it the row can't be pressed. */
  onPress?: (product: OrderProductLine) => void;
  style?: StyleProp<ViewStyle>;
};

/** One line of an order or of a cart. */
export function OrderProduct({ product, onPress, style }: OrderProductProps) {
  const badge = badgeOf(product);
  return (
    <Touchable
      accessibilityRole={onPress ? 'button' : 'none'}
      disabled={!onPress}
      onPress={() => onPress?.(product)}
      style={[styles.row, style]}
    >
      {badge && (
        <View style={styles.badge}>
          <Text look="small" size="sizeMini" face="montserratSemiBold" color="newBrandRed">
            {badge}
          </Text>
        </View>
      )}
      <View style={styles.line}>
        <View>
          <Picture source={ImgProdutoThumb(product.imagem?.publicId, product.imagem?.version)} style={styles.picture} />
          {product.hasFreeDelivery && (
            <ProductTagFreeDelivery
              width={normalizeWidPx(25)}
              height={normalizeWidPx(16.5)}
              style={styles.freeDelivery}
            />
          )}
        </View>
        <OrderProductInfo product={product} />
        {onPress && <Icon name="more-vert" size={normalizeWidPx(20)} color={colors.defaultGray20} />}
      </View>
      <LineCashback cashback={product.cashback} />
    </Touchable>
  );
}

function LineCashback({ cashback }: Pick<OrderProductLine, 'cashback'>) {
  const isOffered = useAppSelector(({ auth, cashback }) => auth.usuario?.cashbackAtivo && cashback.isCashbackVisible);
  if (!isOffered || !cashback?.active) return null;
  return (
    <View style={styles.cashback}>
      <Icon name="monetization-on" size={normalizeWidPx(14)} color={colors.newBrandRed} />
      <Text look="small" size="sizeSuperMini" color="newBrandRed">
        {cashback.percentage}% de cashback
      </Text>
    </View>
  );
}

function OrderProductInfo({ product }: Pick<OrderProductProps, 'product'>) {
  const { nome, precoTotal, isPromocao, precoAntigo, quantidade, variacoes, observacao } = product;
  return (
    <View style={styles.info}>
      <View style={styles.pair}>
        <View style={styles.wide}>
          <Text look="name" size="sizeBody" numberOfLines={2}>
            {nome}
          </Text>
          <Text look="small" face="montserratBold">
            {lineQuantity(product)}
          </Text>
        </View>
        <View style={styles.prices}>
          <Text look="small" size="sizeBody" face="montserratBold">
            {moneyLabel(precoTotal)}
          </Text>
          {isPromocao && Boolean(precoAntigo) && (
            <Text look="small" size="sizeMini" style={styles.old}>
              {moneyLabel(Number(precoAntigo) * quantidade)}
            </Text>
          )}
        </View>
      </View>
      {variacoes?.map((variation) => (
        <OrderProductVariation key={variation._id} variation={variation} />
      ))}
      {Boolean(observacao?.trim()) && <Text look="small">Obs. {observacao}</Text>}
    </View>
  );
}

function OrderProductVariation({ variation }: { variation: CartProductVariation }) {
  const { nome, isDisponivel, opcoes = [] } = variation;
  const isLacking = isDisponivel === false;
  return (
    <View>
      <View style={styles.pair}>
        <Text look="small" face="montserratSemiBold" numberOfLines={1} style={styles.wide}>
          {nome}
          {!isLacking && opcoes.length > 0 && ':'}
        </Text>
        {isLacking && <Lacking />}
      </View>
      {!isLacking &&
        opcoes.map((option) => (
          <View key={option._id ?? option.produtoOpcaoId} style={styles.pair}>
            <Text look="small" numberOfLines={1} style={styles.wide}>
              {option.nome}
            </Text>
            <OptionPrice {...option} />
          </View>
        ))}
    </View>
  );
}

function OptionPrice({ preco, isDisponivel }: CartProductOption) {
  if (isDisponivel === false) return <Lacking />;
  return isDisponivel && preco > 0 ? <Text look="small">{moneyLabel(preco)}</Text> : null;
}

const Lacking = () => (
  <Text look="small" color="newBrandRed">
    {LACKING}
  </Text>
);

const PICTURE = normalizeWidPx(44);
const GAP = normalizeWidPx(10);

const styles = StyleSheet.create({
  row: {
    gap: normalizeWidPx(6),
    paddingVertical: normalizeWidPx(12),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.defaultGray90,
  },
  badge: {
    alignSelf: 'flex-start',
    marginLeft: PICTURE + GAP,
    paddingHorizontal: normalizeWidPx(8),
    paddingVertical: normalizeWidPx(2),
    borderRadius: normalizeWidPx(10),
    backgroundColor: '#FAE5ED',
  },
  line: { flexDirection: 'row', gap: GAP },
  picture: { width: PICTURE, height: PICTURE, borderRadius: normalizeWidPx(8), backgroundColor: colors.sutil },
  freeDelivery: { position: 'absolute', top: 0, left: 0 },
  info: { flex: 1, gap: normalizeWidPx(4) },
  pair: { flexDirection: 'row', justifyContent: 'space-between', gap: GAP },
  wide: { flex: 1 },
  prices: { alignItems: 'flex-end' },
  old: { textDecorationLine: 'line-through' },
  cashback: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-end',
    gap: normalizeWidPx(4),
    paddingHorizontal: normalizeWidPx(8),
    paddingVertical: normalizeWidPx(2),
    borderRadius: normalizeWidPx(10),
    backgroundColor: colors.pinkLight,
  },
});
