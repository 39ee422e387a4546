import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon, Text, Touchable } from '@/_components';
import { CartListModal } from '@/_features/cart/openCarts/CartListModal';
import { useOpenCarts } from '@/_features/cart/queries/openCarts';
import { colors, normalizeWidPx, PAGE_EDGE } from '@/config/theme';
import { TITLE_BAR_HEIGHT } from '@/legacy-components/barMeasures';
import type { DeliveryAddress } from '@/records';
import { useFirstScreenStands } from '@/services/firstScreen';
import { useAppSelector } from '@/store';
import { streetLine } from './streetLine';

type DeliverySelectedAddressBarProps = { onPress: () => void };

/** Where the order goes, and the way to change that. */
export function DeliverySelectedAddressBar({ onPress }: DeliverySelectedAddressBarProps) {
  const address = useAppSelector(({ location }) => (location.municipioDisponivel ? location.destinoEntrega : null));
  // The open carts wait for the first screen: nobody misses their button before.
  const hasFirstScreen = useFirstScreenStands();
  return (
    <View style={styles.bar}>
      <Touchable activeOpacity={0.7} onPress={onPress} style={styles.address}>
        <Icon name="place" size={normalizeWidPx(20)} color={colors.white} />
        <Text look="name" color="white" numberOfLines={1} style={styles.text}>
          {address ? `${streetLine(address)} ${address.numero ?? ''}` : 'Informe o endereço de entrega'}
        </Text>
        {!address && <Icon set="fontAwesome" name="caret-down" size={normalizeWidPx(18)} color={colors.white} />}
      </Touchable>
      {address && hasFirstScreen && <OpenCartsButton address={address} />}
    </View>
  );
}

type OpenCartsButtonProps = { address: DeliveryAddress };

/** Leads back to what the person has begun to order. */
function OpenCartsButton({ address }: OpenCartsButtonProps) {
  /** Undefined until the person first opens the list, whose code is loaded then. */
  const [isListOpen, setIsListOpen] = useState<boolean>();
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
      {isListOpen !== undefined && (
        <CartListModal visible={isListOpen} carts={carts.shoppingCarts} onClose={() => setIsListOpen(false)} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: TITLE_BAR_HEIGHT,
    paddingRight: normalizeWidPx(14),
    backgroundColor: colors.brand20,
  },
  address: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalizeWidPx(6),
    height: '100%',
    paddingHorizontal: PAGE_EDGE,
  },
  text: {
    flexShrink: 1,
  },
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
