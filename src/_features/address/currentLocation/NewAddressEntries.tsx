import { StyleSheet, View } from 'react-native';
import { Icon, Text, Touchable } from '@/_components';
import { CARD_SHADOW, colors, normalizeWidPx, touchHeight } from '@/config/theme';
import { useScreenNavigation } from '@/services/navigation';
import type { AddressFlow } from '@/services/navigation/routeParams';
import { ADDRESSES_STACK_ROUTES } from '@/services/navigation/routes';
import { CurrentLocationButton } from './CurrentLocationButton';

/** The two ways to a new address: typing it, or taking the phone's position. */
export function NewAddressEntries({ flow }: { flow: AddressFlow }) {
  const navigation = useScreenNavigation();
  return (
    <View style={styles.entries}>
      <Touchable onPress={() => navigation.navigate(ADDRESSES_STACK_ROUTES.SEARCH_ADDRESS, flow)} style={styles.search}>
        <Icon name="search" size={normalizeWidPx(22)} color={colors.newBrand} />
        <Text>Qual o endereço?</Text>
      </Touchable>
      <CurrentLocationButton
        onPress={(addressElements) =>
          navigation.navigate(ADDRESSES_STACK_ROUTES.ADDRESS_FORM, { addressElements, ...flow })
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  entries: { gap: normalizeWidPx(8) },
  search: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalizeWidPx(8),
    minHeight: touchHeight(44),
    paddingHorizontal: normalizeWidPx(12),
    borderWidth: 1,
    borderColor: colors.lightGrayToBorder,
    borderRadius: normalizeWidPx(8),
    backgroundColor: colors.white,
    boxShadow: CARD_SHADOW,
  },
});
