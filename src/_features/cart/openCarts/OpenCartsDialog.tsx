import { ScrollView, StyleSheet, View } from 'react-native';
import { Dialog, Picture, Text, Touchable } from '@/_components';
import { useImageOrDefault } from '@/catalogue/useImageOrDefault';
import { colors, normalizeWidPx } from '@/config/theme';
import { moneyLabel } from '@/helpers';
import type { Id, ShoppingCartSummary } from '@/records';
import { ImgPlaceCategoria } from '@/services/images';

type OpenCartsDialogProps = {
  visible: boolean;
  carts: ShoppingCartSummary[];
  selectedCartId?: Id;
  onCartPress: (cart: ShoppingCartSummary) => void;
  onClose: () => void;
};

export function OpenCartsDialog({ visible, carts, selectedCartId, onCartPress, onClose }: OpenCartsDialogProps) {
  return (
    <Dialog visible={visible} handleClose={onClose} hasOwnScroll aria-label="Seus carrinhos">
      <Text look="title" color="brand20" style={styles.centred}>
        Seus carrinhos
      </Text>
      <Text size="sizeBody" style={[styles.centred, styles.line]}>
        selecione o carrinho que você quer visualizar
      </Text>
      <ScrollView style={styles.list} contentContainerStyle={styles.items}>
        {carts.map((cart) => (
          <CartListItem key={cart._id} cart={cart} isSelected={cart._id === selectedCartId} onPress={onCartPress} />
        ))}
      </ScrollView>
    </Dialog>
  );
}

type CartListItemProps = {
  cart: ShoppingCartSummary;
  isSelected?: boolean;
  /** Says what a press does, where it does not open the cart. */
  action?: string;
  onPress?: (cart: ShoppingCartSummary) => void;
};

export function CartListItem({ cart, isSelected = false, action, onPress }: CartListItemProps) {
  const { place, quantidadeProdutos, precoTotal } = cart;
  const avatar = useImageOrDefault(place.avatar);
  return (
    <Touchable onPress={() => onPress?.(cart)} style={[styles.row, isSelected && styles.selected]}>
      <Picture
        source={ImgPlaceCategoria(avatar?.publicId, avatar?.version)}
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
      {action && (
        <Text look="label" face="montserratBold" color="brand20">
          {action}
        </Text>
      )}
    </Touchable>
  );
}

const PICTURE = normalizeWidPx(45);

const styles = StyleSheet.create({
  centred: { textAlign: 'center' },
  line: {
    marginTop: normalizeWidPx(4),
    marginBottom: normalizeWidPx(16),
  },
  list: { flexGrow: 0, flexShrink: 1 },
  items: { gap: normalizeWidPx(10) },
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
