import { StyleSheet, View } from 'react-native';
import { Picture, Text, Touchable } from '@/_components';
import { CashbackBadge } from '@/catalogue/CashbackBadge';
import { useGivesCashback } from '@/catalogue/useGivesCashback';
import { useImageOrDefault } from '@/catalogue/useImageOrDefault';
import { IMG_ICON_PLUS_CIRCLE, LISTA_TIPO } from '@/config/constants';
import { colors, normalizeWidPx, tipografy } from '@/config/theme';
import type { CdnImage, PlaceRecord } from '@/records';
import { logFirebaseEvent } from '@/services/analytics';
import { ImgPlaceCategoria } from '@/services/images';
import { navigate } from '@/services/navigation';
import { ENUM_PLACE_LIST_TYPE, Routes } from '@/services/navigation/routes';
import { useAppDispatch, useAppSelector } from '@/store';
import { setPlaceListIndex } from '@/store/actions/placeActions';
import { SectionTitle, SidewaysStrip, StripSkeleton } from '../header/SidewaysStrip';
import type { PlacePress } from '../usePlacePress';

const SHOWN_PLACES = 10;

const openWholeList = () =>
  navigate(Routes.placeListaPersonalizada, {
    listaNome: 'Pagamento Online',
    listaTipo: LISTA_TIPO.PAGAMENTO_ONLINE,
    listaId: 'PAGAMENTO_ONLINE_FULL',
    clickSource: 'PAGAMENTO_ONLINE_FULL',
    listType: ENUM_PLACE_LIST_TYPE.TELA_PAGAMENTO_ONLINE,
  });

type PlacePagamentoOnlineScrollProps = { onPlacePress: (press: PlacePress) => void };

/** The first places that can be paid in the app. */
export function PlacePagamentoOnlineScroll({ onPlacePress }: PlacePagamentoOnlineScrollProps) {
  const dispatch = useAppDispatch();
  const places = useAppSelector((state) => state.places.placesTagBusca);
  const isLoading = useAppSelector((state) => state.places.placeTagBuscaLoading);
  const totalCount = useAppSelector((state) => state.places.placeTagBuscaTotalCount);
  if (places.length === 0 && !isLoading) return null;

  const openPlace = (place: PlaceRecord, index: number) => {
    if (!place.isEmBreve) {
      dispatch(setPlaceListIndex(index));
      onPlacePress({
        place,
        clickSourceList: 'PAGAMENTO_ONLINE_MINI',
        positionInList: index + 1,
        listType: ENUM_PLACE_LIST_TYPE.TELA_INICIAL_PAGAMENTO_ONLINE,
        listName: 'Pagamento Online',
      });
    }
    logFirebaseEvent('click_payment_online_list');
  };

  return (
    <View>
      <SectionTitle strong="pagamento" text="online" />
      {places.length === 0 ? (
        <StripSkeleton nameHeight={ROUND_ENTRY_NAME_HEIGHT} />
      ) : (
        <SidewaysStrip>
          {places.map((place, index) => (
            <RoundEntry
              key={place._id}
              name={place.nomeExibicao}
              picture={place.avatar}
              place={place}
              onPress={() => openPlace(place, index)}
            />
          ))}
          {!isLoading && totalCount > SHOWN_PLACES && (
            <RoundEntry name="Ver mais" picture={IMG_ICON_PLUS_CIRCLE} onPress={openWholeList} />
          )}
        </SidewaysStrip>
      )}
    </View>
  );
}

type RoundEntryProps = {
  name: string;
  picture?: CdnImage;
  /** The entry carries a mark where this place gives cashback. */
  place?: PlaceRecord;
  onPress: () => void;
};

function RoundEntry({ name, picture, place, onPress }: RoundEntryProps) {
  const image = useImageOrDefault(picture);
  const hasCashback = useGivesCashback(place);
  return (
    <Touchable onPress={onPress} style={styles.entry}>
      <Picture source={ImgPlaceCategoria(image?.publicId, image?.version)} style={styles.picture} />
      {hasCashback && (
        <View style={styles.cashback}>
          <CashbackBadge size={BADGE} />
        </View>
      )}
      <Text look="tiny" numberOfLines={2} style={styles.name}>
        {name}
      </Text>
    </Touchable>
  );
}

const PICTURE = normalizeWidPx(60);
const BADGE = normalizeWidPx(23);
const LINE = normalizeWidPx(13);

/** With the skeleton's 70 this is as high as a loaded entry. */
const ROUND_ENTRY_NAME_HEIGHT = PICTURE + 2.5 * LINE - normalizeWidPx(70);

const styles = StyleSheet.create({
  // Holds "Hamburgueria" in one line.
  entry: { alignItems: 'center', gap: LINE / 2, width: 7.6 * tipografy.sizeSuperMini },
  picture: {
    width: PICTURE,
    height: PICTURE,
    borderRadius: PICTURE / 2,
    borderWidth: 1,
    borderColor: colors.lightGrayToBorder,
    backgroundColor: colors.sutil,
  },
  cashback: { position: 'absolute', top: PICTURE - BADGE, right: normalizeWidPx(6) },
  name: {
    height: 2 * LINE,
    lineHeight: LINE,
    textAlign: 'center',
  },
});
