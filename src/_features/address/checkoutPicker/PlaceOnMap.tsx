import { StyleSheet, View } from 'react-native';
import { Text } from '@/_components';
import { MapPinSvg } from '@/_components/svg';
import { colors, normalizeWidPx } from '@/config/theme';
import { joined } from '@/helpers';
import type { RouteParams } from '@/services/navigation/routeParams';
import { maskPostalCode, titleCase } from '../helpers/addressTexts';

type PlaceOnMapProps = { place: RouteParams['SELECT_DELIVERY_ADDRESS']['place'] };

/** Where an order can be picked up. */
export function PlaceOnMap({ place }: PlaceOnMapProps) {
  const { street, district } = placeAddressLines(place);
  return (
    <View style={styles.spot}>
      <View style={styles.bubble}>
        <Text look="title" size="sizeSubTitle" numberOfLines={1}>
          {place.nomeExibicao}
        </Text>
        {street ? (
          <Text look="small" numberOfLines={2} style={styles.line}>
            {street}
          </Text>
        ) : null}
        {district ? (
          <Text look="small" numberOfLines={1} style={styles.line}>
            {district}
          </Text>
        ) : null}
        <View style={styles.tail} />
      </View>
      <MapPinSvg height={40} />
    </View>
  );
}

const TAIL = normalizeWidPx(12);

type Place = RouteParams['SELECT_DELIVERY_ADDRESS']['place'];

/** Where the place itself is, in two lines; what is not known adds nothing. */
function placeAddressLines({ endereco = {}, municipio: state }: Place): { street: string; district: string } {
  const { logradouro, numero, bairro, cep, municipio: city } = endereco;
  const cityText = bairro && city?.nome ? `, ${titleCase(city.nome)}-${state?.uf ?? ''}` : '';
  return {
    street: titleCase(joined(', ', logradouro, numero)),
    district: `${bairro ? titleCase(bairro) : ''}${cityText}${cityText && cep ? `, ${maskPostalCode(cep)}` : ''}`,
  };
}

const styles = StyleSheet.create({
  spot: {
    alignItems: 'center',
    gap: normalizeWidPx(14),
    paddingTop: normalizeWidPx(20),
    paddingHorizontal: normalizeWidPx(24),
    paddingBottom: normalizeWidPx(20),
  },
  bubble: {
    alignItems: 'center',
    gap: normalizeWidPx(2),
    maxWidth: '100%',
    paddingVertical: normalizeWidPx(12),
    paddingHorizontal: normalizeWidPx(20),
    borderRadius: normalizeWidPx(12),
    backgroundColor: colors.white,
    boxShadow: '0 3px 10px rgba(0, 0, 0, 0.15)',
  },
  tail: {
    position: 'absolute',
    bottom: -TAIL / 2,
    width: TAIL,
    height: TAIL,
    backgroundColor: colors.white,
    transform: [{ rotate: '45deg' }],
  },
  line: {
    textAlign: 'center',
  },
});
