import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Icon, Text, Touchable } from '@/_components';
import { colors } from '@/config/theme';
import type { PlaceRecord } from '@/records';
import { openCart } from '@/services/navigation';
import { useAppSelector } from '@/store';
import { selectIsCartChanging, selectPlaceCart } from '@/store/selectors';

type PlaceCartButtonProps = { place: PlaceRecord };

/** Floats over every screen of a place and leads to its cart. A guest has none. */
export function PlaceCartButton({ place }: PlaceCartButtonProps) {
  const isGuest = useAppSelector(({ auth }) => auth.visitanteLogado);
  const { cart, status } = useAppSelector(selectPlaceCart(place._id));
  const isChanging = useAppSelector(selectIsCartChanging(place._id));
  if (isGuest) return null;
  const isLoading = status === 'loading';
  const quantity = cart?.quantidadeProdutos;
  return (
    <Touchable
      aria-label={quantity ? `Carrinho: ${quantity} ${quantity === 1 ? 'item' : 'itens'}` : 'Carrinho'}
      aria-busy={isLoading || isChanging}
      disabled={isLoading || isChanging}
      onPress={() => openCart(place)}
      style={styles.circle}
    >
      {isLoading ? (
        <ActivityIndicator color={colors.white} />
      ) : (
        <Icon name="shopping-cart" size={26} color={colors.white} />
      )}
      {!isLoading && Boolean(quantity) && (
        <View style={styles.badge}>
          <Text look="tiny" face="montserratBold" color="white">
            {quantity}
          </Text>
        </View>
      )}
    </Touchable>
  );
}

const SIZE = 60;
const EDGE = 10;

/** What the button covers of a list's end. */
export const CART_BUTTON_AREA = SIZE + 2 * EDGE;

const styles = StyleSheet.create({
  circle: {
    position: 'absolute',
    right: EDGE,
    bottom: EDGE,
    alignItems: 'center',
    justifyContent: 'center',
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    backgroundColor: colors.brand20,
    boxShadow: '0px 3px 8px rgba(0, 0, 0, 0.35)',
  },
  badge: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    alignItems: 'center',
    minWidth: 20,
    paddingVertical: 3,
    paddingHorizontal: 5,
    borderRadius: 10,
    backgroundColor: colors.highlight,
  },
});
