import { StyleSheet, View } from 'react-native';
import { Icon, Text, Touchable } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';
import { useAppSelector } from '@/store';
import { OpenCartsButton } from './OpenCartsButton';
import { streetLine } from './streetLine';

type DeliverySelectedAddressBarProps = { onPress: () => void };

/** Where the order goes, and the way to change that. */
export function DeliverySelectedAddressBar({ onPress }: DeliverySelectedAddressBarProps) {
  const address = useAppSelector(({ location }) => (location.municipioDisponivel ? location.destinoEntrega : null));
  return (
    <View style={styles.bar}>
      <Touchable activeOpacity={0.7} onPress={onPress} style={styles.address}>
        <Icon name="place" size={normalizeWidPx(20)} color={colors.white} />
        <Text look="name" color="white" numberOfLines={1} style={styles.text}>
          {address ? `${streetLine(address)} ${address.numero ?? ''}` : 'Informe o endereço de entrega'}
        </Text>
        {!address && <Icon set="fontAwesome" name="caret-down" size={normalizeWidPx(18)} color={colors.white} />}
      </Touchable>
      {address && <OpenCartsButton address={address} />}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: normalizeWidPx(48),
    paddingRight: normalizeWidPx(14),
    backgroundColor: colors.brand20,
  },
  address: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalizeWidPx(6),
    height: '100%',
    paddingHorizontal: normalizeWidPx(12),
  },
  text: {
    flexShrink: 1,
  },
});
