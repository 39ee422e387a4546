import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/_components';
import { normalizeWidPx } from '@/config/theme';
import type { Cart } from '@/records';
import { useIsFetching } from '@/services/cache';
import { useAppSelector } from '@/store';
import { GET_LATEST_SHOPPING_CARTS } from '@/store/actions/cartActions';
import { selectUsableAddress, useOpenCarts } from '../queries/openCarts';
import { CartListModal } from './CartListModal';
import { CartListItem } from './OpenCartsDialog';

/** Which of the person's open carts is on show, and the way to the others. */
export function CartSelected({ cart }: { cart: Pick<Cart, '_id'> }) {
  const { shoppingCarts = [] } = useOpenCarts(useAppSelector(selectUsableAddress)) ?? {};
  const isReading = useIsFetching({ queryKey: [GET_LATEST_SHOPPING_CARTS] }) > 0;
  const [height, setHeight] = useState(0);
  const [isListOpen, setIsListOpen] = useState(false);
  const current = shoppingCarts.find(({ _id }) => _id === cart._id);
  // After each change of the cart its figures are read again: meanwhile an empty view of the same height keeps what
  // lies below in its place.
  if (!current) return isReading && height > 0 ? <View style={{ height }} /> : null;
  return (
    <View onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)} style={styles.block}>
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
