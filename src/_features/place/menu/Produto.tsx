import { StyleSheet, View } from 'react-native';
import { Icon, Picture, Text, Touchable } from '@/_components';
import { CashbackBadge } from '@/catalogue/CashbackBadge';
import { ProductTagFreeDelivery } from '@/catalogue/products/ProductTagFreeDelivery';
import { useGivesCashback } from '@/catalogue/useGivesCashback';
import { useImageOrDefault } from '@/catalogue/useImageOrDefault';
import { colors, normalizeWidPx } from '@/config/theme';
import { moneyLabel } from '@/helpers';
import type { PlaceProduct, PlaceRecord } from '@/records';
import { ImgProdutoThumb } from '@/services/images';

type ProdutoProps = {
  produto: PlaceProduct;
  place?: PlaceRecord;
  onPress: (produto: PlaceProduct) => void;
  /** Draws a line between this row and the one before. */
  hasLineAbove?: boolean;
};

export const PRODUTO_HEIGHT = normalizeWidPx(110);

/** Percent. A smaller discount is not shown. */
const SMALLEST_DISCOUNT = 5;
const SHORT_DESCRIPTION = 30;

const EDGE = normalizeWidPx(10);
const PICTURE_WIDTH = normalizeWidPx(78);
const GAP = normalizeWidPx(12);

/** One row of a food menu. */
export function Produto({ produto, place, onPress, hasLineAbove = false }: ProdutoProps) {
  const { nome, descricao, status } = produto;
  const image = useImageOrDefault(produto.imagem);
  const isMissing = status === 'EM_FALTA';
  return (
    <Touchable disabled={status !== 'ATIVO'} onPress={() => onPress(produto)} style={styles.row}>
      {hasLineAbove && <View style={styles.line} />}
      <View style={[styles.picture, isMissing && styles.dimmed]}>
        {/* Seen until the picture has arrived, or in its place. */}
        <Icon name="restaurant" size={normalizeWidPx(30)} color={colors.defaultGray10} />
        <Picture source={ImgProdutoThumb(image?.publicId, image?.version)} style={styles.photo} />
      </View>
      {produto.hasFreeDelivery && (
        <ProductTagFreeDelivery width={normalizeWidPx(28)} height={normalizeWidPx(19)} style={styles.freeDelivery} />
      )}
      <View style={[styles.texts, isMissing && styles.dimmed]}>
        <Text numberOfLines={descricao && descricao.length <= SHORT_DESCRIPTION ? 2 : 1} look="name">
          {nome}
        </Text>
        {Boolean(descricao) && (
          <Text look="small" numberOfLines={2}>
            {descricao}
          </Text>
        )}
        {isMissing ? (
          <Text look="name" color="newBrandRed" style={styles.lastLine}>
            Em Falta
          </Text>
        ) : (
          <Price produto={produto} place={place} />
        )}
      </View>
    </Touchable>
  );
}

function Price({ produto, place }: Pick<ProdutoProps, 'produto' | 'place'>) {
  const { preco, precoAntigo, apartirDe, isPromocao, cashback } = produto;
  const discount = isPromocao && precoAntigo ? Math.round(100 - (preco / precoAntigo) * 100) : 0;
  const hasCashback = useGivesCashback(place) && !isPromocao && cashback?.active;
  return (
    <View style={[styles.price, hasCashback && styles.spread]}>
      <Text look="small" style={styles.amount}>
        {Boolean(apartirDe) && 'A partir de '}
        {(preco > 0 || Boolean(apartirDe)) && (
          <Text look="name" color="newBrandRed">
            {moneyLabel(apartirDe || preco)}
          </Text>
        )}
      </Text>
      {isPromocao && Boolean(precoAntigo) && (
        <Text look="small" style={[styles.amount, styles.oldAmount]}>
          {moneyLabel(precoAntigo)}
        </Text>
      )}
      {discount > SMALLEST_DISCOUNT && (
        <Text look="small" numberOfLines={1} style={styles.discount}>
          {discount}% OFF
        </Text>
      )}
      {hasCashback && (
        <View style={styles.cashback}>
          <CashbackBadge size={normalizeWidPx(14)} />
          <Text look="small">{cashback.percentage}% de cashback</Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    width: '100%',
    flexDirection: 'row',
    gap: GAP,
    height: PRODUTO_HEIGHT,
    paddingVertical: normalizeWidPx(15),
    paddingHorizontal: EDGE,
  },
  line: {
    position: 'absolute',
    top: 0,
    right: EDGE,
    left: EDGE + PICTURE_WIDTH + GAP,
    height: 1,
    backgroundColor: colors.default10,
  },
  dimmed: { opacity: 0.4 },
  picture: {
    alignItems: 'center',
    justifyContent: 'center',
    width: PICTURE_WIDTH,
    height: normalizeWidPx(82),
    borderRadius: normalizeWidPx(10),
    backgroundColor: colors.sutil,
    overflow: 'hidden',
  },
  photo: { position: 'absolute', width: '100%', height: '100%' },
  freeDelivery: { position: 'absolute', top: normalizeWidPx(15), left: EDGE },
  texts: { flex: 1 },
  lastLine: { marginTop: 'auto' },
  price: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidPx(8), marginTop: 'auto' },
  spread: { justifyContent: 'space-between' },
  // Where the amounts need the room, the percentage is cut.
  amount: { flexShrink: 0 },
  discount: { flexShrink: 1 },
  oldAmount: { textDecorationLine: 'line-through' },
  cashback: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalizeWidPx(4),
    paddingHorizontal: normalizeWidPx(6),
    borderWidth: 1,
    borderColor: colors.lightGrayToBorder,
    borderRadius: normalizeWidPx(10),
    backgroundColor: colors.white,
  },
});
