import { type Ref, useEffect, useState } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet, View } from 'react-native';
import {
  Button,
  GeneralError,
  Icon,
  Loader,
  RELOAD_TAB_HEIGHT,
  RefreshControl,
  Skeleton,
  Text,
  Touchable,
} from '@/_components';
import { lazyScreen } from '@/_components/lazyScreen';
import { PlaceLista, type PlaceListaHandle } from '@/catalogue/places/PlaceLista';
import { PlacesLoadingSkeleton } from '@/catalogue/places/PlacesLoadingSkeleton';
import { colors, normalizeWidPx } from '@/config/theme';
import type { PlaceRecord } from '@/records';
import { firstScreen } from '@/services/firstScreen';
import { navigate } from '@/services/navigation';
import { ENUM_PLACE_LIST_TYPE, Routes } from '@/services/navigation/routes';
import { type AppThunk, type RootState, useAppDispatch, useAppSelector } from '@/store';
import { nextPageFetchPlacesPagined } from '@/store/actions/placeListActions';
import { selectIsSurveyOnShow } from '@/store/selectors';
import { AppCategoriesCarousel, CATEGORY_NAME_HEIGHT } from './categories/AppCategoriesCarousel';
import { NoAddress, NoPlaces, UnservedCity } from './emptyStates';
import { PrivacyStrip } from './header/PrivacyStrip';
import { SectionTitle, StripSkeleton } from './header/SidewaysStrip';
import { PlacePagamentoOnlineScroll, ROUND_ENTRY_NAME_HEIGHT } from './onlinePayment/PlacePagamentoOnlineScroll';
import { type PlacePress, usePlacePress } from './usePlacePress';

/** What the home has to show for the current address. */
function selectContent({ location, places }: RootState) {
  const isServed = location.destinoEntrega !== null && location.municipioDisponivel === true;
  if (isServed && places.placesList.length > 0) return 'places';
  if (places.placesLoading) return 'waiting';
  const { destinoEntrega: address } = location;
  // One without a place on the map has still to be completed.
  if (!address || (address.municipio?._id && !address.latitudeLongitude)) return 'noAddress';
  if (!isServed) return 'unservedCity';
  // An empty page says that there are no more; without one the list has not arrived.
  return places.shouldNotFetchMorePlaces ? 'notLoaded' : 'places';
}

type HomeBodyProps = {
  grid: Ref<PlaceListaHandle>;
  onScroll: (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
  onRefresh: () => void;
  onSuggestPress: () => void;
};

export function HomeBody(props: HomeBodyProps) {
  const content = useAppSelector(selectContent);
  useEffect(() => {
    if (content !== 'waiting') firstScreen.announce();
  }, [content]);
  if (content === 'waiting') return <HomeSkeleton />;
  if (content === 'noAddress') return <NoAddress />;
  if (content === 'unservedCity') return <UnservedCity />;
  if (content === 'notLoaded') return <GeneralError buttonText="recarregar" onButtonPress={props.onRefresh} />;
  return <HomePlaces {...props} />;
}

/** One page at a time, for as long as pages with places come. */
const loadNextPage = (): AppThunk => (dispatch, getState) => {
  const { placesLoading, shouldNotFetchMorePlaces } = getState().places;
  if (!placesLoading && shouldNotFetchMorePlaces) dispatch(nextPageFetchPlacesPagined());
};

function HomePlaces({ grid, onScroll, onRefresh, onSuggestPress }: HomeBodyProps) {
  const dispatch = useAppDispatch();
  const places = useAppSelector((state) => state.places.placesList);
  const isLoading = useAppSelector((state) => state.places.placesLoading);
  /** A page that is added at the end loads as well, and turns nothing at the top. */
  const [isReloading, setIsReloading] = useState(false);
  const onPlacePress = usePlacePress();

  useEffect(() => {
    if (!isLoading) setIsReloading(false);
  }, [isLoading]);

  const reload = () => {
    setIsReloading(true);
    onRefresh();
  };

  const openPlace = (place: PlaceRecord, positionInList: number) =>
    onPlacePress({
      place,
      positionInList,
      clickSourceList: 'LISTA_INICIAL',
      listType: ENUM_PLACE_LIST_TYPE.TELA_INICIAL,
      listName: 'Geral',
    });
  const carregarMaisPlaces = () => dispatch(loadNextPage());

  return (
    <PlaceLista
      ref={grid}
      places={places}
      onPlacePress={openPlace}
      carregarMaisPlaces={carregarMaisPlaces}
      onScroll={onScroll}
      refreshControl={<RefreshControl refreshing={isReloading && isLoading} onRefresh={reload} />}
      ListHeaderComponent={() => <HomeHeader onPlacePress={onPlacePress} />}
      ListEmptyComponent={() => <NoPlaces onSuggestPress={onSuggestPress} />}
      ListFooterComponent={() => <MorePlaces onLoadPress={carregarMaisPlaces} />}
      contentContainerStyle={styles.content}
    />
  );
}

type MorePlacesProps = { onLoadPress: () => void };

/** The list's end while there is more of it. Pages load by themselves: the button is met only after one did not arrive. */
function MorePlaces({ onLoadPress }: MorePlacesProps) {
  const isLoading = useAppSelector(({ places }) => places.placesLoading);
  const mayHaveMore = useAppSelector(({ places }) => places.shouldNotFetchMorePlaces && places.placesList.length > 0);
  if (!isLoading && !mayHaveMore) return null;
  return (
    <View style={styles.area}>
      {isLoading ? <Loader /> : <Button colorScheme="white" textOne="carregar mais" onPress={onLoadPress} />}
    </View>
  );
}

const SurveyUser = lazyScreen(
  async () => ({ default: (await import('@/_features/engagement/survey/SurveyUser')).SurveyUser }),
  null,
);

type HomeHeaderProps = { onPlacePress: (press: PlacePress) => void };

/** Everything that stands above the places and scrolls with them. */
function HomeHeader({ onPlacePress }: HomeHeaderProps) {
  const hasPlaces = useAppSelector(({ places }) => places.placesList.length > 0);
  const isExpectingPlaces = useAppSelector(({ places }) => places.placesLoading || places.placesList.length > 0);
  const hasSeenPrivacyPolicy = useAppSelector(({ auth }) => auth.usuarioHasSeenPrivacyPolitics);
  const isOnlinePaymentOffered = useAppSelector(({ layout }) => layout.pagamentoOnlineVisible);
  const isSurveyOnShow = useAppSelector(selectIsSurveyOnShow);
  return (
    <>
      {/* Going and coming back with every page that loads, it would push the places about. */}
      {!hasSeenPrivacyPolicy && (hasPlaces || !isExpectingPlaces) && <PrivacyStrip />}
      {hasPlaces && <SearchEntry />}
      {hasPlaces && <AppCategoriesCarousel />}
      {hasPlaces && isSurveyOnShow && <SurveyUser />}
      {isOnlinePaymentOffered && <PlacePagamentoOnlineScroll onPlacePress={onPlacePress} />}
      {isExpectingPlaces && <SectionTitle strong="estabelecimentos" />}
    </>
  );
}

/** The home as it is going to be: what arrives takes the place of its block, and nothing moves. */
function HomeSkeleton() {
  const isOnlinePaymentOffered = useAppSelector(({ layout }) => layout.pagamentoOnlineVisible);
  return (
    <View style={styles.page}>
      <Skeleton width="95%" height={SEARCH_HEIGHT} borderRadius={SEARCH_HEIGHT / 2} style={styles.search} />
      <StripSkeleton nameHeight={CATEGORY_NAME_HEIGHT} />
      {isOnlinePaymentOffered && (
        <>
          <SectionTitle strong="pagamento" text="online" />
          <StripSkeleton nameHeight={ROUND_ENTRY_NAME_HEIGHT} />
        </>
      )}
      <SectionTitle strong="estabelecimentos" />
      <PlacesLoadingSkeleton />
    </View>
  );
}

const SEARCH_HEIGHT = normalizeWidPx(45);
const SEARCH_MARGINS = { marginTop: normalizeWidPx(20), marginBottom: normalizeWidPx(8) };

const openSearch = () => navigate(Routes.searchScreen, { comesFromFakeInput: true, isSearchIconSecondTap: false });

/** Looks like a field; the search tab has the real one. */
function SearchEntry() {
  return (
    <Touchable onPress={openSearch} style={styles.bar}>
      <Text numberOfLines={1}>O que você quer hoje?</Text>
      <Icon name="search" size={normalizeWidPx(22)} color={colors.brand20} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  // The last row stands clear of the cashback bar.
  content: { paddingBottom: normalizeWidPx(60) },
  area: { justifyContent: 'center', height: normalizeWidPx(80), paddingHorizontal: normalizeWidPx(60) },
  page: { flex: 1, overflow: 'hidden', paddingTop: RELOAD_TAB_HEIGHT },
  search: { alignSelf: 'center', ...SEARCH_MARGINS },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: SEARCH_HEIGHT,
    ...SEARCH_MARGINS,
    marginHorizontal: '2.5%',
    paddingHorizontal: normalizeWidPx(14),
    borderRadius: SEARCH_HEIGHT / 2,
    borderWidth: 1,
    borderColor: colors.defaultGray10,
  },
});
