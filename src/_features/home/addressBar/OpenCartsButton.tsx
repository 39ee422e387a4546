import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon, Text, Touchable } from '@/_components';
import { CartListModal } from '@/_features/cart/openCarts/CartListModal';
import { useOpenCarts } from '@/_features/cart/queries/openCarts';
import { colors } from '@/config/theme';
import type { DeliveryAddress } from '@/records';

type OpenCartsButtonProps = { address: DeliveryAddress };

/** Leads back to what the person has begun to order. */
export function OpenCartsButton({ address }: OpenCartsButtonProps) {
  const [isListOpen, setIsListOpen] = useState(false);
  const carts = useOpenCarts(address);
  if (!carts) return null;
  return (
    <View style={styles.place}>
      <Touchable
        aria-label={`Carrinhos abertos: ${carts.productTotalCount} itens`}
        hitSlop={10}
        onPress={() => setIsListOpen(true)}
        style={styles.button}
      >
        <Icon name="shopping-cart" size={26} color={colors.white} />
        <View style={styles.badge}>
          <Text look="title" size="sizeMini" color="white">
            {carts.productTotalCount}
          </Text>
        </View>
      </Touchable>
      <CartListModal visible={isListOpen} carts={carts.shoppingCarts} onClose={() => setIsListOpen(false)} />
    </View>
  );
}

const styles = StyleSheet.create({
  place: { marginLeft: 'auto' },
  button: { paddingTop: 6, paddingRight: 14 },
  badge: {
    position: 'absolute',
    top: 0,
    right: 0,
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 22,
    height: 22,
    borderRadius: 11,
    backgroundColor: colors.newBrandRed,
  },
});
