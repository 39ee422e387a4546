import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Picture, Text, Touchable } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';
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
        <Text look="name" color="default30" numberOfLines={1}>
          {place.nomeExibicao}
        </Text>
        <Text look="small">
          {quantidadeProdutos} itens <Text color="defaultGray20">•</Text> {moneyLabel(precoTotal)}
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
});
