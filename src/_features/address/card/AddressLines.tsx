import { StyleSheet, View } from 'react-native';
import { Text } from '@/_components';
import { normalizeWidPx } from '@/config/theme';
import { capitalize, joined } from '@/helpers';
import type { DeliveryAddress } from '@/records';
import { shortenMiddle } from '../helpers/addressTexts';

/** What fits into the two lines of a card. */
const STREET_LENGTH = 48;

/** An address as cards and dialogs write it. */
export function AddressLines({ address }: { address: DeliveryAddress }) {
  const { alias, referencia } = address;
  return (
    <View style={styles.lines}>
      {alias ? (
        <Text look="name" numberOfLines={1}>
          {alias}
        </Text>
      ) : null}
      <Text
        look="name"
        face={alias ? 'montserratMedium' : undefined}
        size={alias ? 'sizeBody' : undefined}
        numberOfLines={2}
      >
        {shortenMiddle(streetLine(address), STREET_LENGTH)}
      </Text>
      <Text look="small" numberOfLines={1}>
        {districtLine(address)}
      </Text>
      {referencia ? (
        <Text look="small" numberOfLines={1}>
          {referencia}
        </Text>
      ) : null}
    </View>
  );
}

export const streetLine = ({ logradouro, numero }: DeliveryAddress): string =>
  capitalize(joined(', ', logradouro, numero));

export const districtLine = ({ bairro, municipio }: DeliveryAddress): string =>
  `${capitalize(bairro)}, ${capitalize(municipio?.nome ?? '')}-${municipio?.uf?.toUpperCase() ?? ''}`;

const styles = StyleSheet.create({
  lines: { flex: 1, gap: normalizeWidPx(3) },
});
