import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon, Picture, Text, Touchable } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';
import { numberLabel } from '@/helpers';
import type { PlaceRecord } from '@/records';
import { AvatarPlaceThumb } from '@/services/images';
import { useAppSelector } from '@/store';
import { feeText } from '../feeText';
import { useImageOrDefault } from '../useImageOrDefault';
import { DELIVERY_HEIGHT, NAME_HEIGHT, NAME_MARGIN, PICTURE_SIZE, TAGS_HEIGHT, TILE_GAP } from './measures';
import { type ClosedState, closedState, takesCards } from './placeFacts';

type PlaceListaItemProps = {
  place: PlaceRecord;
  onPress: (place: PlaceRecord) => void;
  /** Leaves out the delivery fee. */
  isFavoritoItem?: boolean;
  styleContainerPlace?: StyleProp<ViewStyle>;
};

export function PlaceListaItem({ place, onPress, isFavoritoItem = false, styleContainerPlace }: PlaceListaItemProps) {
  const avatar = useImageOrDefault(place.avatar);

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
        {place.isEmBreve ? (
          <View style={styles.delivery} />
        ) : (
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

type PlaceTagsProps = { place: PlaceRecord };

/** How good a place is, and how it can be paid. */
function PlaceTags({ place }: PlaceTagsProps) {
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

type FidelityTagProps = Pick<PlaceRecord, 'fidelityCard'> & { style?: StyleProp<ViewStyle> };

function FidelityTag({ fidelityCard, style }: FidelityTagProps) {
  if (!fidelityCard?.qtOrdersToReward || !fidelityCard.rewardValue) return null;
  return (
    <View style={[styles.pill, style]}>
      <Icon name="loyalty" size={normalizeWidPx(12)} color={colors.white} />
      <Text look="name" size="sizeSuperMini" color="white">
        fidelidade
      </Text>
    </View>
  );
}

const PILL_HEIGHT = normalizeWidPx(18);

type ClosedRoundedLabelProps = ClosedState & { closedRoundedLabelContainerStyle?: StyleProp<ViewStyle> };

function ClosedRoundedLabel({
  placeStatus,
  nextOpenTime,
  acceptsOrderWhileClosed,
  closedRoundedLabelContainerStyle,
}: ClosedRoundedLabelProps) {
  return (
    <View style={[styles.closedPill, closedRoundedLabelContainerStyle]}>
      <Text look="small" face="montserratBold" color="danger20">
        {placeStatus}
      </Text>
      {acceptsOrderWhileClosed ? (
        <Text look="tiny" color="success30">
          aceita pedidos
        </Text>
      ) : (
        nextOpenTime !== '' && (
          <Text look="tiny" color="defaultGray60">
            {nextOpenTime}
          </Text>
        )
      )}
    </View>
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
    // Room for the "…" of a centred line, which a browser draws a little outside the text.
    paddingHorizontal: normalizeWidPx(4),
    lineHeight: NAME_HEIGHT / 2,
    textAlign: 'center',
  },
  delivery: {
    // Other texts never get smaller than 10 points: at that size the smallest phones would cut off the fee.
    fontSize: Math.max(9, normalizeWidPx(10)),
    height: DELIVERY_HEIGHT,
    lineHeight: DELIVERY_HEIGHT,
  },
  closedLabel: { position: 'absolute', top: normalizeWidPx(35) },
  row: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidPx(4), height: TAGS_HEIGHT },
  new: {
    paddingHorizontal: normalizeWidPx(6),
    lineHeight: normalizeWidPx(18),
    borderRadius: normalizeWidPx(9),
    overflow: 'hidden',
    backgroundColor: colors.lightVioletThree,
  },
  pill: {
    position: 'absolute',
    // Three points below the picture's lower edge.
    top: PICTURE_SIZE + 3 - PILL_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 3,
    paddingHorizontal: normalizeWidPx(7),
    height: PILL_HEIGHT,
    borderRadius: PILL_HEIGHT / 2,
    backgroundColor: colors.brand20,
  },
  closedPill: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: normalizeWidPx(110),
    minHeight: normalizeWidPx(40),
    borderRadius: normalizeWidPx(20),
    backgroundColor: colors.white,
    boxShadow: '0px 1px 4px rgba(0, 0, 0, 0.25)',
  },
});
