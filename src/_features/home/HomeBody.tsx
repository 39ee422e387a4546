import { type Ref, startTransition, useEffect, useState } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet, View } from 'react-native';
import { GeneralError, NextPage, RefreshControl, RefreshFailure, Skeleton } from '@/_components';
import { AT_TOP } from '@/catalogue/LateBlock';
import { PlaceLista, type PlaceListaHandle } from '@/catalogue/places/PlaceLista';
import { PlacesLoadingSkeleton } from '@/catalogue/places/PlacesLoadingSkeleton';
import { normalizeWidPx, PAGE_EDGE, WIDTH_SCREEN } from '@/config/theme';
import type { PlaceRecord } from '@/records';
import { useReloadOnReconnect } from '@/services/cache';
import { firstScreen } from '@/services/firstScreen';
import { ENUM_PLACE_LIST_TYPE, Routes } from '@/services/navigation/routes';
import { type AppThunk, type RootState, useAppDispatch, useAppSelector } from '@/store';
import { catchUpWithOtherPhones } from '@/store/actions/otherPhones';
import { nextPageFetchPlacesPagined } from '@/store/actions/placeListActions';
import { CATEGORY_NAME_HEIGHT } from './categories/AppCategoriesCarousel';
import { NoAddress, NoPlaces, UnservedCity } from './emptyStates';
import { HomeHeader, SEARCH_HEIGHT, SEARCH_MARGINS, useHomeBlocks } from './header/HomeHeader';
import { StripSkeleton } from './header/SidewaysStrip';
import { useStandingBlocks } from './header/StandingBlocks';
import { usePlacePress } from './usePlacePress';

/** What the home has to show for the current address. */
function selectContent({ location, places }: RootState) {
  const isServed = location.destinoEntrega !== null && location.municipioDisponivel === true;
  if (isServed && places.placesList.length > 0) return 'places';
  if (places.placesLoading) return 'waiting';
  const { destinoEntrega: address } = location;
  // An address without a position has still to be completed.
  if (!address || (address.municipio?._id && !address.latitudeLongitude)) return 'noAddress';
  if (!isServed) return 'unservedCity';
  // Despite its name, `shouldNotFetchMorePlaces` is true while there may be more places. If the list is empty all the
  // same, it could not be loaded.
  return places.shouldNotFetchMorePlaces ? 'notLoaded' : 'places';
}

type HomeBodyProps = {
  grid: Ref<PlaceListaHandle>;
  /** The places that the latest reload was to replace. */
  reloaded: PlaceRecord[] | undefined;
  onScroll: (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
  onRefresh: () => void;
  onSuggestPress: () => void;
  onCashbackBannerPress: () => void;
};

export function HomeBody(props: HomeBodyProps) {
  const dispatch = useAppDispatch();
  const content = useAppSelector(selectContent);
  // The person's open carts and orders show on the home, too.
  const reload = () => {
    props.onRefresh();
    dispatch(catchUpWithOtherPhones());
  };
  useReloadOnReconnect(content === 'notLoaded', reload);
  useEffect(() => {
    if (content !== 'waiting' && content !== 'places') firstScreen.announce();
  }, [content]);
  if (content === 'waiting') return <HomeSkeleton />;
  if (content === 'noAddress') return <NoAddress />;
  if (content === 'unservedCity') return <UnservedCity />;
  if (content === 'notLoaded') return <GeneralError buttonText="recarregar" onButtonPress={reload} />;
  return <HomePlaces {...props} onRefresh={reload} />;
}

/** Loads the next page, while there may be one. False when another load is running, so that the list asks again. */
const loadNextPage = (): AppThunk<boolean> => (dispatch, getState) => {
  const { placesLoading, shouldNotFetchMorePlaces } = getState().places;
  if (!placesLoading && shouldNotFetchMorePlaces) dispatch(nextPageFetchPlacesPagined());
  return !placesLoading;
};

const NONE: PlaceRecord[] = [];

function HomePlaces({ grid, reloaded, onScroll, onRefresh, onSuggestPress, onCashbackBannerPress }: HomeBodyProps) {
  const dispatch = useAppDispatch();
  const places = useAppSelector((state) => state.places.placesList);
  const isLoading = useAppSelector((state) => state.places.placesLoading);
  /** The whole home is being loaded anew, not only a further page: the spinner at its top shows. */
  const [isReloading, setIsReloading] = useState(false);
  /** The person has not scrolled down since the reload began. */
  const [isAtTop, setIsAtTop] = useState(true);
  const onPlacePress = usePlacePress();
  const isOnShow = useAppSelector(({ nav }) => nav.screenAtual?.routeName === Routes.placeLista);

  const blocks = useHomeBlocks();
  const isFirstOrderLoading = useAppSelector((state) => state.places.firstOrderPlaceLoading);
  const [isScrolled, setIsScrolled] = useState(false);
  const { isComplete, isScreenFull, standing, ready } = useStandingBlocks(blocks, isFirstOrderLoading, isScrolled);
  const areBlocksLoading = Object.values(blocks).some((block) => block.isLoading);
  const canMove = !isOnShow || (isReloading && isAtTop);

  useEffect(() => {
    if (isComplete) firstScreen.announce();
  }, [isComplete]);
  useEffect(() => {
    // A block that had failed may take longer than the places.
    if (!isLoading && !areBlocksLoading) setIsReloading(false);
  }, [isLoading, areBlocksLoading]);

  const reload = () => {
    setIsReloading(true);
    setIsAtTop(true);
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
  /** The places on show when the next page was asked for. */
  const [asked, setAsked] = useState<PlaceRecord[]>();
  const carregarMaisPlaces = () => {
    if (!isComplete) return true;
    setAsked(places);
    return dispatch(loadNextPage());
  };

  return (
    <PlaceLista
      ref={grid}
      places={isComplete ? places : NONE}
      firstOrderPlaceShouldNotAppear={!isComplete}
      canMove={canMove}
      onPlacePress={openPlace}
      carregarMaisPlaces={carregarMaisPlaces}
      onScroll={(event) => {
        if (isReloading) setIsAtTop(event.nativeEvent.contentOffset.y < AT_TOP);
        if (!isScrolled) startTransition(() => setIsScrolled(true));
        onScroll(event);
      }}
      refreshControl={<RefreshControl refreshing={isReloading && isLoading} onRefresh={reload} />}
      ListHeaderComponent={() => (
        <>
          {reloaded === places && !isLoading && <RefreshFailure onReload={reload} style={styles.outdated} />}
          <HomeHeader
            standing={standing}
            ready={ready}
            isComplete={isComplete}
            onPlacePress={onPlacePress}
            onCashbackBannerPress={onCashbackBannerPress}
            canMove={canMove}
            isScrolled={isScrolled}
          />
        </>
      )}
      ListEmptyComponent={() => {
        if (isComplete) return <NoPlaces onSuggestPress={onSuggestPress} />;
        return isScreenFull ? null : <PlacesLoadingSkeleton />;
      }}
      ListFooterComponent={() =>
        isComplete ? <MorePlaces wasAsked={asked === places} onReload={carregarMaisPlaces} /> : null
      }
      contentContainerStyle={styles.content}
    />
  );
}

type MorePlacesProps = { wasAsked: boolean; onReload: () => void };

/** The end of the list. A page that was asked for and brought nothing new, although there is more, has failed. */
function MorePlaces({ wasAsked, onReload }: MorePlacesProps) {
  const isLoading = useAppSelector(({ places }) => places.placesLoading);
  const mayHaveMore = useAppSelector(({ places }) => places.shouldNotFetchMorePlaces && places.placesList.length > 0);
  return <NextPage isLoading={isLoading} hasFailed={wasAsked && mayHaveMore} onReload={onReload} />;
}

/** The outlines of the home, as far as they are known before it has loaded. */
const HomeSkeleton = () => (
  <View style={styles.page}>
    <Skeleton
      width={WIDTH_SCREEN - 2 * PAGE_EDGE}
      height={SEARCH_HEIGHT}
      borderRadius={SEARCH_HEIGHT / 2}
      style={styles.search}
    />
    <StripSkeleton nameHeight={CATEGORY_NAME_HEIGHT} />
    <PlacesLoadingSkeleton />
  </View>
);

const styles = StyleSheet.create({
  // The last row stands clear of the cashback bar.
  content: { paddingBottom: normalizeWidPx(60) },
  outdated: { marginHorizontal: PAGE_EDGE },
  page: { flex: 1, overflow: 'hidden' },
  search: { alignSelf: 'center', ...SEARCH_MARGINS },
});
