import { View } from 'react-native';
import { IMG_ICON_PLUS_CIRCLE, LISTA_TIPO } from '@/config/constants';
import type { PlaceRecord } from '@/records';
import { logFirebaseEvent } from '@/services/analytics';
import { navigate } from '@/services/navigation';
import { ENUM_PLACE_LIST_TYPE, Routes } from '@/services/navigation/routes';
import { useAppDispatch, useAppSelector } from '@/store';
import { setPlaceListIndex } from '@/store/actions/placeActions';
import { SectionTitle } from '../header/SectionTitle';
import { SidewaysStrip } from '../header/SidewaysStrip';
import { StripSkeleton } from '../header/StripSkeleton';
import type { PlacePress } from '../usePlacePress';
import { ROUND_ENTRY_NAME_HEIGHT, RoundEntry } from './RoundEntry';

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
  const avatarDefault = useAppSelector(({ system }) => system.avatarDefault);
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
              picture={place.avatar?.publicId ? place.avatar : avatarDefault}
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
