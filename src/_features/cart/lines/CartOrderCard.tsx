import { StyleSheet, View } from 'react-native';
import { Text } from '@/_components';
import { OrderProducts } from '@/catalogue/orderProducts/OrderProducts';
import { normalizeWidPx } from '@/config/theme';
import type { CartProduct } from '@/records';

type CartOrderCardProps = {
  products?: CartProduct[];
  handleCartProductPress: (line: CartProduct) => void;
  isLeaving: (line: CartProduct) => boolean;
};

/** What is in a cart. */
export function CartOrderCard({ products = [], handleCartProductPress, isLeaving }: CartOrderCardProps) {
  const count = products.length;
  if (count === 0) return null;
  return (
    <View>
      <View style={styles.header}>
        <Text look="section">pedido</Text>
        <Text look="small">
          ({count} {count === 1 ? 'item' : 'itens'} no seu carrinho)
        </Text>
      </View>
      <OrderProducts lines={products} onPress={handleCartProductPress} isLeaving={isLeaving} />
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingBottom: normalizeWidPx(12),
  },
});
