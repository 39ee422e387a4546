import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Picture, Text, Touchable } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';
import type { PlaceRecord } from '@/records';
import { AvatarPlaceThumb } from '@/services/images';
import { useAppSelector } from '@/store';
import { feeText } from '../feeText';
import { ClosedRoundedLabel } from './ClosedRoundedLabel';
import { FidelityTag } from './FidelityTag';
import { DELIVERY_HEIGHT, NAME_HEIGHT, NAME_MARGIN, PICTURE_SIZE, TILE_GAP } from './measures';
import { PlaceTags } from './PlaceTags';
import { closedState } from './placeFacts';

type PlaceListaItemProps = {
  place: PlaceRecord;
  onPress: (place: PlaceRecord) => void;
  /** A place that is still to come does not show. */
  isListaPersonalizada?: boolean;
  /** Without the delivery fee. */
  isFavoritoItem?: boolean;
  styleContainerPlace?: StyleProp<ViewStyle>;
};

export function PlaceListaItem({
  place,
  onPress,
  isListaPersonalizada = false,
  isFavoritoItem = false,
  styleContainerPlace,
}: PlaceListaItemProps) {
  const avatar = useAppSelector(({ system }) => (place.avatar?.publicId ? place.avatar : system.avatarDefault));
  if (isListaPersonalizada && place.isEmBreve) return null;

  const closed = closedState(place);
  const dimmed = (closed || place.isEmBreve) && styles.dimmed;
  const time = place.tempoEntregaLabel && (isFavoritoItem ? place.tempoEntregaLabel : `${place.tempoEntregaLabel} • `);
  const fee = isFavoritoItem ? '' : feeText(place.precoEntrega);
  return (
    <Touchable disabled={place.isEmBreve} onPress={() => onPress(place)} style={[styles.tile, styleContainerPlace]}>
      <View style={[styles.card, dimmed]}>
        <Text look="tiny" face="montserratSemiBold" size="sizeMiniBody" numberOfLines={2} style={styles.name}>
          {place.nomeExibicao}
        </Text>
        {!place.isEmBreve && (
          <Text look="tiny" color="defaultGray60" numberOfLines={1} style={styles.delivery}>
            {time}
            {place.precoEntrega === 0 ? (
              <Text face="montserratBold" color="success30">
                {fee}
              </Text>
            ) : (
              fee
            )}
          </Text>
        )}
        <PlaceTags place={place} />
      </View>
      <Picture
        priority="high"
        source={AvatarPlaceThumb(avatar?.publicId, avatar?.version)}
        style={[styles.picture, dimmed]}
      />
      <FidelityTag fidelityCard={place.fidelityCard} style={dimmed} />
      {closed && <ClosedRoundedLabel {...closed} closedRoundedLabelContainerStyle={styles.closedLabel} />}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  tile: {
    alignItems: 'center',
    width: normalizeWidPx(110),
    paddingTop: PICTURE_SIZE / 2,
    paddingHorizontal: normalizeWidPx(3),
    paddingBottom: TILE_GAP,
  },
  dimmed: { opacity: 0.5 },
  card: {
    alignItems: 'center',
    width: '100%',
    paddingTop: PICTURE_SIZE / 2,
    paddingBottom: normalizeWidPx(10),
    borderRadius: normalizeWidPx(10),
    borderWidth: 1,
    borderColor: colors.lightGrayToBorder,
  },
  picture: {
    position: 'absolute',
    top: 0,
    width: PICTURE_SIZE,
    height: PICTURE_SIZE,
    borderRadius: PICTURE_SIZE / 2,
    borderWidth: 1,
    borderColor: colors.lightGrayToBorder,
    backgroundColor: colors.sutil,
  },
  name: {
    height: NAME_HEIGHT,
    marginTop: NAME_MARGIN,
    marginHorizontal: normalizeWidPx(4),
    lineHeight: NAME_HEIGHT / 2,
    textAlign: 'center',
  },
  delivery: {
    height: DELIVERY_HEIGHT,
    lineHeight: DELIVERY_HEIGHT,
  },
  closedLabel: { position: 'absolute', top: normalizeWidPx(35) },
});
