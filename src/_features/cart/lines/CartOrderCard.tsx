import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/_components';
import { FoldButton } from '@/catalogue/orderProducts/FoldButton';
import { OrderProduct } from '@/catalogue/orderProducts/OrderProduct';
import { normalizeWidPx } from '@/config/theme';
import type { CartProduct } from '@/records';

type CartOrderCardProps = {
  products?: CartProduct[];
  handleCartProductPress: (line: CartProduct) => void;
  /** The person has taken it out; the server has still to hear of it. */
  isLeaving: (line: CartProduct) => boolean;
};

const MOST_LINES = 10;

/** The lines of a cart; a long one is folded. */
export function CartOrderCard({ products = [], handleCartProductPress, isLeaving }: CartOrderCardProps) {
  const count = products.length;
  const [status, setStatus] = useState<'showMore' | 'showLess' | 'hidden'>(count > MOST_LINES ? 'showMore' : 'hidden');
  // A cart that grows under the person's eyes is not folded before them.
  if (count <= MOST_LINES && status !== 'hidden') setStatus('hidden');
  if (count === 0) return null;
  return (
    <View>
      <View style={styles.header}>
        <Text look="section">pedido</Text>
        <Text look="small">
          ({count} {count === 1 ? 'item' : 'itens'} no seu carrinho)
        </Text>
      </View>
      {products.slice(0, status === 'showMore' ? MOST_LINES : undefined).map((line) => (
        <OrderProduct
          key={line._id}
          product={line}
          onPress={handleCartProductPress}
          style={isLeaving(line) && styles.leaving}
        />
      ))}
      {status !== 'hidden' && (
        <FoldButton
          isFolded={status === 'showMore'}
          onPress={() => setStatus(status === 'showMore' ? 'showLess' : 'showMore')}
        />
      )}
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
  leaving: { opacity: 0.4 },
});
