import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/_components';
import { normalizeWidPx } from '@/config/theme';
import type { Cart } from '@/records';
import { useAppSelector } from '@/store';
import { selectUsableAddress, useOpenCarts } from '../queries/openCarts';
import { CartListModal } from './CartListModal';
import { CartListItem } from './OpenCartsDialog';

/** Which of the person's open carts is on show, and the way to the others. */
export function CartSelected({ cart }: { cart: Pick<Cart, '_id'> }) {
  const { shoppingCarts = [] } = useOpenCarts(useAppSelector(selectUsableAddress)) ?? {};
  const [isListOpen, setIsListOpen] = useState(false);
  const current = shoppingCarts.find(({ _id }) => _id === cart._id);
  if (!current) return null;
  return (
    <View style={styles.block}>
      <Text look="small">você está em</Text>
      <CartListItem cart={current} action="Trocar" onPress={() => setIsListOpen(true)} />
      <CartListModal
        visible={isListOpen}
        carts={shoppingCarts}
        selectedCartId={cart._id}
        shouldGoBackBeforeNavigating
        onClose={() => setIsListOpen(false)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ block: { gap: normalizeWidPx(6) } });
