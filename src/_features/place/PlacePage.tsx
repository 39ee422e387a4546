import { type ReactElement, type ReactNode, useEffect, useRef, useState } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet, View } from 'react-native';
import { BackNavigationBar, GeneralError, RefreshControl, RefreshFailure } from '@/_components';
import { SoldOutNotice } from '@/_features/delivery/SoldOutNotice';
import { AT_TOP } from '@/catalogue/LateBlock';
import { colors, PAGE_EDGE } from '@/config/theme';
import type { PlaceRecord, ProductCategory } from '@/records';
import { useAfterPaint } from '@/services/hooks';
import { AboveScreens } from '@/services/navigation/AboveScreens';
import type { PlaceProfileParams } from '@/services/navigation/routeParams';
import { useAppDispatch, useAppSelector } from '@/store';
import { getCarrinho } from '@/store/actions/cartActions';
import { eventFailureText, sendError } from '@/store/actions/errorActions';
import { branchLinkFoiFechadoTelaInicial } from '@/store/actions/notices/deepLinks';
import { selectPlaceCart } from '@/store/selectors';
import { PlaceBackgroundImage } from './header/PlaceBackgroundImage';
import { CARD_TOP } from './header/PlaceCard';
import { PlaceCartButton } from './header/PlaceCartButton';
import { PlaceNavigationBar, type PlaceNavigationBarHandle } from './header/PlaceNavigationBar';
import { PlaceSkeleton } from './header/PlaceSkeleton';
import { PlaceModals } from './PlaceModals';
import { useGetPlace } from './queries/place';

/** What the page gives to the list that fills it. */
export type PlacePageList = {
  showPlaceInfoButton: boolean;
  onScroll: (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
  refreshControl: ReactElement<React.ComponentProps<typeof RefreshControl>>;
  /** Stands below the place's card. Offers another try when a refresh has failed, or a part of the page is missing. */
  refreshFailure: ReactNode;
  /** The person has loaded the page again and is at its top: what comes late may push away what stands below. */
  canMove: boolean;
};

type PlacePageProps = {
  params: PlaceProfileParams;
  /** All menu categories of a food place, for its search. */
  categories?: ProductCategory[];
  /** A part is still loading that would push away what lies below it. */
  isLayoutLoading: boolean;
  /** A part that leaves no gap could not be loaded. The page says so, since nobody would notice. */
  isLayoutIncomplete: boolean;
  /** Loads again what the layout shows besides the place itself and its cart. */
  reloadLayout: () => Promise<unknown>;
  /** The name of a failed refresh in the server's log. */
  refreshStep: string;
  children: (place: PlaceRecord, list: PlacePageList) => ReactNode;
};

/** Where the spinner of a refresh shows: between the place's name and its card. */
const OVER_COVER = CARD_TOP - 26;

/** What the profiles of all places share: the place's record, its bar and cover, its cart and its notices. */
export function PlacePage({
  params,
  categories,
  isLayoutLoading,
  isLayoutIncomplete,
  reloadLayout,
  refreshStep,
  children,
}: PlacePageProps) {
  const dispatch = useAppDispatch();
  const placeId = params.place._id;
  const { place, placeLoading, placeError, getPlace } = useGetPlace({ placeId, ...params });
  // If the cart could not be loaded, the page would show every product as if it were not in there.
  const hasCartFailed = useAppSelector((state) => selectPlaceCart(placeId)(state).status === 'failed');
  const [isRefreshing, setIsRefreshing] = useState(false);
  const [isPulledDown, setIsPulledDown] = useState(false);
  const [hasReloaded, setHasReloaded] = useState(false);
  const [isAtTop, setIsAtTop] = useState(true);
  const isComplete = useCompleteness(Boolean(place), isLayoutLoading);
  const bar = useRef<PlaceNavigationBarHandle>(null);

  useAfterPaint(() => {
    dispatch(getCarrinho(placeId));
    // Takes away the cover that a link has laid over the whole screen.
    dispatch(branchLinkFoiFechadoTelaInicial());
  });

  const reload = () => Promise.all([getPlace(), reloadLayout(), dispatch(getCarrinho(placeId))]);
  const handleRefresh = async () => {
    setIsRefreshing(true);
    setHasReloaded(true);
    setIsAtTop(true);
    try {
      await reload();
    } catch (failure) {
      dispatch(sendError(eventFailureText(refreshStep, failure), 76));
    }
    setIsRefreshing(false);
  };
  const handleScroll = (event: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { y } = event.nativeEvent.contentOffset;
    setIsPulledDown(y < 0);
    if (hasReloaded) setIsAtTop(y < AT_TOP);
    bar.current?.handleScroll(event);
  };

  const content = () => {
    // A place on show stays there while it is loaded again.
    if (place ? !isComplete : placeLoading) {
      return <PlaceSkeleton place={params.place} handleGoBack={params.goBack} />;
    }
    if (!place) {
      return (
        <>
          <BackNavigationBar barTitle={params.place.nomeExibicao} chevronDirection="left" />
          <GeneralError buttonText="recarregar" onButtonPress={reload} />
        </>
      );
    }
    const refreshControl = (
      <RefreshControl
        refreshing={isRefreshing}
        onRefresh={handleRefresh}
        progressViewOffset={OVER_COVER}
        tintColor={colors.white}
      />
    );
    const refreshFailure = (placeError || isLayoutIncomplete || hasCartFailed) && !isRefreshing && (
      <RefreshFailure onReload={handleRefresh} style={styles.failure} />
    );
    return (
      <>
        <PlaceBackgroundImage place={place} />
        <PlaceNavigationBar ref={bar} goBack={params.goBack} place={place} categories={categories} />
        {children(place, {
          showPlaceInfoButton: !isPulledDown,
          onScroll: handleScroll,
          refreshControl,
          refreshFailure,
          canMove: hasReloaded && isAtTop,
        })}
        <PlaceCartButton place={place} />
        {/* A link to a dish has opened its screen above this one: the notices show over that. */}
        <AboveScreens>
          <PlaceModals place={place} />
        </AboveScreens>
      </>
    );
  };
  return (
    <View style={styles.screen}>
      {content()}
      <SoldOutNotice place={place} />
    </View>
  );
}

/** How long a place that has arrived waits for the rest of its page. */
const PATIENCE = 1500;

/** True once everything has arrived, or `PATIENCE` is over. It stays true, so that a reload does not hide the page. */
function useCompleteness(hasPlace: boolean, isLayoutLoading: boolean): boolean {
  const [isComplete, setIsComplete] = useState(false);
  if (hasPlace && !isLayoutLoading && !isComplete) setIsComplete(true);
  useEffect(() => {
    if (!hasPlace) return;
    const timer = setTimeout(() => setIsComplete(true), PATIENCE);
    return () => clearTimeout(timer);
  }, [hasPlace]);
  return isComplete;
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  failure: { paddingHorizontal: PAGE_EDGE, backgroundColor: colors.white },
});
