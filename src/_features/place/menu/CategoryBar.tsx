import { useNavigation } from '@react-navigation/native';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Icon, Text, Touchable } from '@/_components';
import { colors } from '@/config/theme';
import type { PlaceRecord } from '@/records';
import { openCart, returnTo } from '@/services/navigation';
import { Routes } from '@/services/navigation/routes';
import { useAppSelector } from '@/store';
import { selectIsCartChanging, selectPlaceCart } from '@/store/selectors';

type CategoryBarProps = { place: PlaceRecord };

/** From deep within a menu back to the place, back one step, or on to the cart, which a guest does not have. */
export function CategoryBar({ place }: CategoryBarProps) {
  const navigation = useNavigation();
  const isGuest = useAppSelector(({ auth }) => auth.visitanteLogado);
  const { cart, status } = useAppSelector(selectPlaceCart(place._id));
  const isChanging = useAppSelector(selectIsCartChanging(place._id));
  const quantity = cart?.quantidadeProdutos ?? 0;

  const goBack = () => {
    // A double press leads back by only one screen.
    if (navigation.isFocused()) navigation.goBack();
  };
  const handleCartPress = () => {
    if (status !== 'loading') openCart(place);
  };
  return (
    <View style={styles.bar}>
      <Touchable
        aria-label={`Voltar a ${place.nomeExibicao}`}
        onPress={() => returnTo(Routes.placeProfile)}
        style={styles.button}
      >
        <Icon name="store" size={26} color={colors.white} />
      </Touchable>
      <Touchable aria-label="Voltar uma tela" onPress={goBack} style={styles.button}>
        <Icon name="arrow-back" size={26} color={colors.white} />
      </Touchable>
      {!isGuest && (
        <Touchable
          aria-label={quantity > 0 ? `Carrinho: ${quantity} ${quantity === 1 ? 'item' : 'itens'}` : 'Carrinho'}
          onPress={handleCartPress}
          style={styles.button}
        >
          {isChanging ? (
            <ActivityIndicator size="small" color={colors.white} />
          ) : (
            <View>
              <Icon name="shopping-cart" size={26} color={colors.white} />
              {quantity > 0 && (
                <View style={styles.badge}>
                  <Text look="tiny" face="montserratBold" color="white">
                    {quantity}
                  </Text>
                </View>
              )}
            </View>
          )}
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', backgroundColor: colors.brand20 },
  button: { flex: 1, alignItems: 'center', justifyContent: 'center', height: 52 },
  badge: {
    position: 'absolute',
    top: -8,
    left: 16,
    alignItems: 'center',
    minWidth: 18,
    paddingVertical: 2,
    paddingHorizontal: 4,
    borderRadius: 9,
    backgroundColor: colors.highlight,
  },
});
