/*
 * Renders one row for a product whose quantity was changed: the old price and quantity, an arrow,
 * the new ones in red, and the product's picture. It holds no state and offers no press.
 */
import { StyleSheet, View } from 'react-native';
import { Icon, Picture, Text } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';
import { moneyLabel, productWeightLabel } from '@/helpers';
import type { ProductQuantityExchange } from '@/records';
import { ImgProdutoThumbMedium } from '@/services/images';

/** A product of which the place sends another quantity than was ordered. */
export function OrderSuggestionsProductWithQuantityReplaced({ product }: { product: ProductQuantityExchange }) {
  const { nome, isPesavel, imagem, oldValues, newValues } = product;
  // Used for the old and the new values alike, so both sides of the arrow read the same way. A
  // weighable product's quantidade goes through productWeightLabel; otherwise the bare number
  // follows the price, so a quantidade of 2 shows as 2.
  const described = ({ preco, quantidade }: ProductQuantityExchange['newValues']) =>
    `${moneyLabel(preco)}  ${isPesavel ? productWeightLabel(quantidade) : quantidade}`;
  // The texts take the width that the picture leaves, and the values may wrap, so a long pair of
  // prices breaks onto a second line. A product without imagem still gets a picture source, built
  // from undefined values.
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        <Text look="name">{nome}</Text>
        <View style={styles.values}>
          <Text look="small">{described(oldValues)}</Text>
          <Icon name="chevron-right" size={normalizeWidPx(18)} color={colors.newBrandRed} />
          <Text look="small" face="montserratSemiBold" color="newBrandRed">
            {described(newValues)}
          </Text>
        </View>
      </View>
      <Picture source={ImgProdutoThumbMedium(imagem?.publicId, imagem?.version)} style={styles.picture} />
    </View>
  );
}

/**
 * Width and height share this one value, which keeps the picture square.
 */
const PICTURE = normalizeWidPx(44);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalizeWidPx(12),
    paddingVertical: normalizeWidPx(12),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.defaultGray90,
  },
  texts: { flex: 1, gap: normalizeWidPx(4) },
  values: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: normalizeWidPx(4) },
  picture: { width: PICTURE, height: PICTURE, borderRadius: normalizeWidPx(8), backgroundColor: colors.sutil },
});
