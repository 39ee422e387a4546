import { StyleSheet, Text, View } from 'react-native';
import { colors, normalizeWidPx, tipografy } from '@/config/theme';
import { keyboard } from '@/platform/keyboard';
import type { AddressFlow } from '@/services/navigation/routeParams';
import { NewAddressEntries } from '../currentLocation/NewAddressEntries';

type ListHeaderProps = { title?: string; onlyShowAddresses?: boolean; flow: AddressFlow };

export function ListHeader({ title, onlyShowAddresses, flow }: ListHeaderProps) {
  return (
    <View onStartShouldSetResponder={() => true} onResponderRelease={keyboard.dismiss} style={styles.header}>
      <Text accessibilityRole="header" style={styles.title}>
        {title ?? 'Onde será a entrega?'}
      </Text>
      {!title && <Text style={styles.subtitle}>Indique a sua localização para entrega</Text>}
      {!onlyShowAddresses && <NewAddressEntries flow={flow} />}
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    gap: normalizeWidPx(12),
    paddingHorizontal: normalizeWidPx(16),
    paddingBottom: normalizeWidPx(12),
    backgroundColor: colors.white,
  },
  title: {
    color: colors.newBrand,
    fontFamily: tipografy.fontFamilies.montserratBold,
    fontSize: tipografy.sizeMiddleBig,
  },
  subtitle: {
    marginTop: normalizeWidPx(-6),
    color: colors.defaultGray70,
    fontFamily: tipografy.fontFamilies.montserratRegular,
    fontSize: tipografy.sizeSubTitle,
  },
});
