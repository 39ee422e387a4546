import { StyleSheet, View } from 'react-native';
import { Text } from '@/_components';
import { normalizeWidPx } from '@/config/theme';
import { capitalizeFirstLetter } from '@/helpers';
import type { Municipio } from '@/records';
import { maskPostalCode, shortenMiddle, titleCase } from '../helpers/addressTexts';
import type { FormValues } from './addressRules';

type AddressSummaryProps = { values: FormValues; municipio: Pick<Municipio, 'nome' | 'uf'> };

/** How much of a street fits into two lines, and of the rest into one. */
const STREET_LENGTH = 70;
const AREA_LENGTH = 52;

/** The address as it stands, above the fields that change it. */
export function AddressSummary({ values, municipio: { nome, uf } }: AddressSummaryProps) {
  const city = [capitalizeFirstLetter(nome), uf].filter(Boolean).join(' - ');
  const area = [titleCase(values.neighborhood), city, maskPostalCode(values.postalCode)].filter(Boolean).join(', ');
  return (
    <View style={styles.summary}>
      <Text look="name" size="sizeTitle01" numberOfLines={2}>
        {shortenMiddle(values.street, STREET_LENGTH)}
      </Text>
      <Text look="small" numberOfLines={1}>
        {shortenMiddle(area, AREA_LENGTH)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  summary: { gap: normalizeWidPx(4), marginBottom: normalizeWidPx(16) },
});
