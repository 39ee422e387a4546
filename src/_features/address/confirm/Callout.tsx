import { StyleSheet, View } from 'react-native';
import { Text } from '@/_components';
import { colors, HEIGHT_SCREEN_PERCENT, normalizeWidPx } from '@/config/theme';
import { capitalize, joined } from '@/helpers';
import type { DeliveryAddress } from '@/records';

type CalloutProps = { address: DeliveryAddress; street: string };

/** The speech bubble above the pin. Touches go through it to the map. */
export function Callout({ address: { addressType, numero, bairro, municipio }, street }: CalloutProps) {
  const streetLine = addressType ? capitalize(joined(', ', street, numero)) : '';
  const areaLine = capitalize(joined(' - ', bairro, municipio.nome));
  return (
    <View pointerEvents="none" style={styles.place}>
      <View style={styles.box}>
        <Text look="title" size="sizeSubTitle">
          Você está aqui?
        </Text>
        {streetLine ? (
          <Text look="name" size="sizeBody" numberOfLines={2} style={styles.street}>
            {streetLine}
          </Text>
        ) : null}
        {areaLine ? (
          <Text look="small" style={styles.area}>
            {areaLine}
          </Text>
        ) : null}
        <View style={styles.arrow} />
      </View>
    </View>
  );
}

const ARROW = normalizeWidPx(14);

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    top: HEIGHT_SCREEN_PERCENT(25),
    left: normalizeWidPx(32),
    right: normalizeWidPx(32),
    alignItems: 'center',
  },
  box: {
    alignItems: 'center',
    gap: normalizeWidPx(3),
    paddingVertical: normalizeWidPx(12),
    paddingHorizontal: normalizeWidPx(20),
    borderRadius: normalizeWidPx(12),
    backgroundColor: colors.white,
    boxShadow: '0 4px 14px rgba(0, 0, 0, 0.2)',
  },
  street: {
    textAlign: 'center',
  },
  area: {
    textAlign: 'center',
  },
  arrow: {
    position: 'absolute',
    bottom: -ARROW / 2,
    width: ARROW,
    height: ARROW,
    backgroundColor: colors.white,
    transform: [{ rotate: '45deg' }],
  },
});
