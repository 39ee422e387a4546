import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Picture, Touchable } from '@/_components';
import { colors, normalizeWidPx, tipografy } from '@/config/theme';
import { moneyLabel } from '@/helpers';
import type { ShoppingCartSummary } from '@/records';
import { ImgPlaceCategoria } from '@/services/images';

type CartListItemProps = {
  cart: ShoppingCartSummary;
  isSelected?: boolean;
  onPress?: (cart: ShoppingCartSummary) => void;
  style?: StyleProp<ViewStyle>;
};

export function CartListItem({ cart, isSelected = false, onPress, style }: CartListItemProps) {
  const { place, quantidadeProdutos, precoTotal } = cart;
  return (
    <Touchable onPress={() => onPress?.(cart)} style={[styles.row, isSelected && styles.selected, style]}>
      <Picture
        source={ImgPlaceCategoria(place.avatar?.publicId, place.avatar?.version)}
        contentFit="contain"
        style={styles.picture}
      />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.name}>
          {place.nomeExibicao}
        </Text>
        <Text style={styles.figures}>
          {quantidadeProdutos} itens <Text style={styles.dot}>•</Text> {moneyLabel(precoTotal)}
        </Text>
      </View>
    </Touchable>
  );
}

const PICTURE = normalizeWidPx(45);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalizeWidPx(12),
    padding: normalizeWidPx(10),
    borderRadius: normalizeWidPx(12),
    borderWidth: 1,
    borderColor: colors.defaultGray10,
  },
  selected: { borderWidth: 2, borderColor: colors.brand20 },
  picture: { width: PICTURE, height: PICTURE, borderRadius: PICTURE / 2, backgroundColor: colors.sutil },
  texts: { flex: 1, gap: normalizeWidPx(2) },
  name: {
    color: colors.default30,
    fontSize: tipografy.sizeSubTitle,
    fontFamily: tipografy.fontFamilies.montserratSemiBold,
  },
  figures: {
    color: colors.defaultGray70,
    fontSize: tipografy.sizeMiniBody,
    fontFamily: tipografy.fontFamilies.montserratRegular,
  },
  dot: { color: colors.defaultGray20 },
});
