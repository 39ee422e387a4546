import { StyleSheet, View } from 'react-native';
import { Text } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';
import { keyboard } from '@/platform/keyboard';
import type { AddressFlow } from '@/services/navigation/routeParams';
import { NewAddressEntries } from '../currentLocation/NewAddressEntries';

type ListHeaderProps = { title?: string; onlyShowAddresses?: boolean; flow: AddressFlow };

export function ListHeader({ title, onlyShowAddresses, flow }: ListHeaderProps) {
  return (
    <View onStartShouldSetResponder={() => true} onResponderRelease={keyboard.dismiss} style={styles.header}>
      <Text look="title" size="sizeMiddleBig" accessibilityRole="header">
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
  subtitle: {
    marginTop: normalizeWidPx(-6),
  },
});
