import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { BackNavigationBar, Button, Text } from '@/_components';
import { EmptyState } from '@/catalogue/EmptyState';
import { colors, normalizeWidPx, PAGE_EDGE } from '@/config/theme';
import { Defs, Path, Pattern, Rect, Svg } from '@/platform/drawing';
import type { DeliveryAddress } from '@/records';
import { AnalyticsAdapter } from '@/services/analytics';
import { useRouteParams, useScreenNavigation } from '@/services/navigation';
import { ADDRESSES_STACK_ROUTES } from '@/services/navigation/routes';
import { AddressCard } from '../card/AddressCard';
import { withFirst } from '../queries/savedAddresses';
import { PlaceOnMap } from './PlaceOnMap';

/** Takes an address for one cart; the current address of the app stays as it is. */
export function SelectDeliveryAddress() {
  const navigation = useScreenNavigation();
  const params = useRouteParams(ADDRESSES_STACK_ROUTES.SELECT_DELIVERY_ADDRESS);
  const { place, addresses, selectedAddress, fallbackRoute, onSelectAddress } = params;
  const [tappedId, setTappedId] = useState<string>();
  const selectedId = tappedId ?? selectedAddress?._id;
  const canBePickedUp = Boolean(place.endereco && place.aceitaRetiradaPedido);
  const flow = { fallbackRoute, callbackOnChangeAddress: onSelectAddress };

  useEffect(() => AnalyticsAdapter.registerScreenView('CarrinhoFinalizacaoEnderecoScreen'), []);

  const select = (address: DeliveryAddress) => {
    setTappedId(address._id);
    onSelectAddress(address);
    navigation.goBack();
  };

  return (
    <SafeAreaView edges={['bottom']} style={styles.screen}>
      <BackNavigationBar barTitle="Endereço de entrega" chevronDirection="left" />
      <ScrollView stickyHeaderIndices={[1]} contentContainerStyle={styles.content}>
        <View style={styles.map}>
          <MapBackground />
          {canBePickedUp && <PlaceOnMap place={place} />}
        </View>
        <View style={[styles.titleBlock, canBePickedUp && styles.overlapping]}>
          <Text look="title" accessibilityRole="header" style={styles.title}>
            Selecione o endereço de entrega
          </Text>
        </View>
        {addresses.length > 0 ? (
          <View style={styles.cards}>
            {withFirst(addresses, selectedAddress?._id).map((address) => (
              <AddressCard
                key={address._id}
                address={address}
                isActived={address._id === selectedId}
                isDeleteAvailable={false}
                showDeliveryPrice
                onSelectAddress={select}
                onUpdateAddress={() => navigation.navigate(ADDRESSES_STACK_ROUTES.ADDRESS_FORM, { address, ...flow })}
              />
            ))}
          </View>
        ) : (
          <EmptyState icon="home" text="Você ainda não tem endereços de entrega cadastrados." isBelowContent />
        )}
      </ScrollView>
      <View style={styles.bar}>
        <Button
          colorScheme="transparentPurple"
          textOne="cadastrar novo endereço"
          onPress={() => navigation.navigate(ADDRESSES_STACK_ROUTES.CREATE_NEW_ADDRESS, flow)}
        />
      </View>
    </SafeAreaView>
  );
}

const RADIUS = normalizeWidPx(16);

const TILE = 120;

/** A drawing that looks like a map. */
const MapBackground = () => (
  <Svg aria-hidden width="100%" height="100%" style={StyleSheet.absoluteFill}>
    <Defs>
      <Pattern id="streets" width={TILE} height={TILE} patternUnits="userSpaceOnUse">
        <Rect width={TILE} height={TILE} fill={colors.verySoftGray} />
        <Path d="M66 12H108V46H66Z" fill="#E3F1DC" />
        <Path d="M12 74C20 66 34 66 42 74V108H12Z" fill="#DDEBF7" />
        <Path d={`M0 60H${TILE}M54 0V${TILE}M0 20L54 34M54 92L${TILE} 78`} stroke={colors.white} strokeWidth={8} />
        <Path d={`M84 60V${TILE}M0 116H54`} stroke={colors.white} strokeWidth={4} />
      </Pattern>
    </Defs>
    <Rect width="100%" height="100%" fill="url(#streets)" />
  </Svg>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  content: { flexGrow: 1, paddingBottom: normalizeWidPx(16) },
  map: { minHeight: RADIUS * 2, overflow: 'hidden' },
  titleBlock: {
    padding: normalizeWidPx(16),
    borderTopLeftRadius: RADIUS,
    borderTopRightRadius: RADIUS,
    backgroundColor: colors.white,
  },
  overlapping: { marginTop: -4 },
  title: {
    textAlign: 'center',
  },
  cards: { gap: normalizeWidPx(8), paddingHorizontal: PAGE_EDGE },
  bar: {
    justifyContent: 'center',
    height: normalizeWidPx(64),
    paddingHorizontal: PAGE_EDGE,
    backgroundColor: colors.white,
    boxShadow: '0 -2px 8px rgba(0, 0, 0, 0.1)',
  },
});
