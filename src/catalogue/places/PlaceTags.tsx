import { StyleSheet, View } from 'react-native';
import { Icon, Text } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';
import { numberLabel } from '@/helpers';
import type { PlaceRecord } from '@/records';
import { useAppSelector } from '@/store';
import { TAGS_HEIGHT } from './measures';
import { takesCards } from './placeFacts';

type PlaceTagsProps = { place: PlaceRecord };

/** How good a place is, and how it can be paid. */
export function PlaceTags({ place }: PlaceTagsProps) {
  const isPaidOnline = useAppSelector(({ layout }) => layout.pagamentoOnlineVisible && place.pagamentoOnlineIsAtivo);
  const isNew = place.isAberto && place.isPlaceNovo && !place.cashbackAtivo;
  return (
    <View style={styles.row}>
      {isNew && (
        <Text look="tiny" face="montserratBold" color="brand20" style={styles.new}>
          Nova loja!
        </Text>
      )}
      {!isNew && Boolean(place.notaAvaliacao) && (
        <>
          <Icon name="star" size={normalizeWidPx(16)} color={colors.newBrandDarkYellow} />
          <Text look="tiny" face="montserratSemiBold" size="sizeMini">
            {numberLabel(place.notaAvaliacao)}
          </Text>
        </>
      )}
      {!place.isEmBreve && isPaidOnline && (
        <Icon name="mobile-friendly" size={normalizeWidPx(16)} color={colors.brand20} />
      )}
      {!place.isEmBreve && !isPaidOnline && takesCards(place) && (
        <Icon name="credit-card" size={normalizeWidPx(16)} color={colors.defaultGray20} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidPx(4), height: TAGS_HEIGHT },
  new: {
    paddingHorizontal: normalizeWidPx(6),
    lineHeight: normalizeWidPx(18),
    borderRadius: normalizeWidPx(9),
    overflow: 'hidden',
    backgroundColor: colors.lightVioletThree,
  },
});
