import { StyleSheet, Text, TouchableOpacity } from 'react-native';
import { Icon } from '@/_components';
import { colors, normalizeWidPx, tipografy } from '@/config/theme';
import { useAppSelector } from '@/store';
import { streetLine } from './streetLine';

type DeliverySelectedAddressBarProps = { onPress: () => void };

export function DeliverySelectedAddressBar({ onPress }: DeliverySelectedAddressBarProps) {
  const address = useAppSelector(({ location }) => (location.municipioDisponivel ? location.destinoEntrega : null));
  return (
    <TouchableOpacity accessibilityRole="button" activeOpacity={0.7} onPress={onPress} style={styles.bar}>
      <Icon name="place" size={normalizeWidPx(20)} color={colors.white} />
      <Text numberOfLines={1} style={styles.text}>
        {address ? `${streetLine(address)} ${address.numero ?? ''}` : 'Informe o endereço de entrega'}
      </Text>
      {!address && <Icon set="fontAwesome" name="caret-down" size={normalizeWidPx(18)} color={colors.white} />}
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: normalizeWidPx(48),
    paddingHorizontal: normalizeWidPx(12),
    gap: normalizeWidPx(6),
    backgroundColor: colors.brand20,
  },
  text: {
    flexShrink: 1,
    color: colors.white,
    fontSize: tipografy.sizeSubTitle,
    fontFamily: tipografy.fontFamilies.montserratSemiBold,
  },
});
