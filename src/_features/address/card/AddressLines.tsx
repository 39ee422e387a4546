import { StyleSheet, Text, View } from 'react-native';
import { colors, normalizeWidPx, tipografy } from '@/config/theme';
import type { DeliveryAddress } from '@/records';
import { shortenMiddle } from '../helpers/addressTexts';
import { districtLine, streetLine } from './addressLines';

/** What fits into the two lines of a card. */
const STREET_LENGTH = 48;

/** An address as cards and dialogs write it. */
export function AddressLines({ address }: { address: DeliveryAddress }) {
  const { alias, referencia } = address;
  return (
    <View style={styles.lines}>
      {alias ? (
        <Text numberOfLines={1} style={styles.title}>
          {alias}
        </Text>
      ) : null}
      <Text numberOfLines={2} style={alias ? styles.street : styles.title}>
        {shortenMiddle(streetLine(address), STREET_LENGTH)}
      </Text>
      <Text numberOfLines={1} style={styles.detail}>
        {districtLine(address)}
      </Text>
      {referencia ? (
        <Text numberOfLines={1} style={styles.detail}>
          {referencia}
        </Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  lines: { flex: 1, gap: normalizeWidPx(3) },
  title: {
    color: colors.defaultGray50,
    fontFamily: tipografy.fontFamilies.montserratSemiBold,
    fontSize: tipografy.sizeSubTitle,
  },
  street: {
    color: colors.defaultGray50,
    fontFamily: tipografy.fontFamilies.montserratMedium,
    fontSize: tipografy.sizeBody,
  },
  detail: {
    color: colors.defaultGray70,
    fontFamily: tipografy.fontFamilies.montserratRegular,
    fontSize: tipografy.sizeMiniBody,
  },
});
