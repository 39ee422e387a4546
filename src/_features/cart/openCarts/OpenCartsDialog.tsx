import { ScrollView, StyleSheet, Text } from 'react-native';
import { Dialog } from '@/_components';
import { colors, normalizeWidPx, tipografy } from '@/config/theme';
import type { Id, ShoppingCartSummary } from '@/records';
import { CartListItem } from './CartListItem';

type OpenCartsDialogProps = {
  visible: boolean;
  carts: ShoppingCartSummary[];
  selectedCartId?: Id;
  onCartPress: (cart: ShoppingCartSummary) => void;
  onClose: () => void;
};

export function OpenCartsDialog({ visible, carts, selectedCartId, onCartPress, onClose }: OpenCartsDialogProps) {
  return (
    <Dialog visible={visible} handleClose={onClose} hasOwnScroll contentContainerStyle={styles.content}>
      <Text style={styles.title}>Seus carrinhos</Text>
      <Text style={styles.line}>selecione o carrinho que você quer visualizar</Text>
      <ScrollView style={styles.list} contentContainerStyle={styles.items}>
        {carts.map((cart) => (
          <CartListItem key={cart._id} cart={cart} isSelected={cart._id === selectedCartId} onPress={onCartPress} />
        ))}
      </ScrollView>
    </Dialog>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: normalizeWidPx(20), paddingBottom: normalizeWidPx(20) },
  title: {
    color: colors.brand20,
    fontSize: tipografy.sizeTitle02,
    fontFamily: tipografy.fontFamilies.montserratBold,
  },
  line: {
    marginTop: normalizeWidPx(4),
    marginBottom: normalizeWidPx(16),
    color: colors.defaultGray70,
    fontSize: tipografy.sizeBody,
    fontFamily: tipografy.fontFamilies.montserratRegular,
  },
  list: { flexGrow: 0, flexShrink: 1 },
  items: { gap: normalizeWidPx(10) },
});
