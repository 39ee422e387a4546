import { ScrollView, StyleSheet } from 'react-native';
import { Dialog, Text } from '@/_components';
import { normalizeWidPx } from '@/config/theme';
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
      <Text look="title" color="brand20">
        Seus carrinhos
      </Text>
      <Text size="sizeBody" style={styles.line}>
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

const styles = StyleSheet.create({
  content: { paddingHorizontal: normalizeWidPx(20), paddingBottom: normalizeWidPx(20) },
  line: {
    marginTop: normalizeWidPx(4),
    marginBottom: normalizeWidPx(16),
  },
  list: { flexGrow: 0, flexShrink: 1 },
  items: { gap: normalizeWidPx(10) },
});
