import { type ComponentRef, type ReactElement, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon, Text, Touchable } from '@/_components';
import { lazyScreen } from '@/_components/lazyScreen';
import { ProductCarousel } from '@/catalogue/products/ProductCarousel';
import { colors, HEIGHT_SCREEN, normalizeWidPx, PAGE_EDGE, touchHeight } from '@/config/theme';
import { arePicturesDrawnAside, pictures } from '@/platform/pictures';
import { useIsScreenDrawn } from '@/services/hooks';
import { navigate } from '@/services/navigation';
import { ENUM_PLACE_LIST_TYPE, Routes } from '@/services/navigation/routes';
import { useAppSelector } from '@/store';
import { selectIsSurveyOnShow } from '@/store/selectors';
import { Banners } from '../banners/Banners';
import { useGetIsVerticalBannersVisible } from '../banners/verticalBannersSwitch';
import { BenefitCarousel, useBenefits } from '../benefits/BenefitCarousel';
import { PlaceHintBannerScheduledDelivery } from '../benefits/PlaceHintBannerScheduledDelivery';
import { useScheduledPlaces } from '../benefits/scheduledPlaces';
import { AppCategoriesCarousel } from '../categories/AppCategoriesCarousel';
import { PlacePagamentoOnlineScroll } from '../onlinePayment/PlacePagamentoOnlineScroll';
import type { PlacePress } from '../usePlacePress';
import { useFreeDeliveryProducts, useRecommendedProducts } from './homeProducts';
import { PrivacyStrip } from './PrivacyStrip';
import { SectionTitle } from './SidewaysStrip';

type Block = { isReady: boolean; isLoading: boolean };

const SurveyUser = lazyScreen(
  async () => ({ default: (await import('@/_features/engagement/survey/SurveyUser')).SurveyUser }),
  null,
);

/** Ready with its code: coming by itself, that would push away what stands below. */
function useSurvey(): Block {
  const isOnShow = useAppSelector(selectIsSurveyOnShow);
  const [isLoaded, setIsLoaded] = useState(false);
  useEffect(() => {
    if (isOnShow) SurveyUser.preload().then(() => setIsLoaded(true));
  }, [isOnShow]);
  return { isReady: isOnShow && isLoaded, isLoading: isOnShow && !isLoaded };
}

/** The blocks between the categories and the places, from the top. Asked for together with the places. */
export function useHomeBlocks() {
  const isStoreLoading = useAppSelector(({ places }) => places.homeBlocksLoading);
  const hasBanners = useAppSelector((state) => state.banners.locationBanners.length > 0);
  const hasSeasonal = useAppSelector(({ produtos }) => produtos.produtosSazonais.length > 0);
  const hasOnlinePayment = useAppSelector(
    ({ layout, places }) => layout.pagamentoOnlineVisible && places.placesTagBusca.length > 0,
  );
  const { loading: isLayoutLoading } = useGetIsVerticalBannersVisible();
  const recommended = useRecommendedProducts();
  const freeDelivery = useFreeDeliveryProducts();
  const benefits = useBenefits();
  const survey = useSurvey();
  const scheduled = useScheduledPlaces();
  return {
    banners: { isReady: hasBanners && !isLayoutLoading, isLoading: isStoreLoading || isLayoutLoading },
    recommended: { isReady: recommended.products.length > 0, isLoading: recommended.isLoading },
    seasonal: { isReady: hasSeasonal, isLoading: isStoreLoading },
    benefits: { isReady: benefits.hasFidelityCard || benefits.hasCoupon, isLoading: benefits.isLoading },
    survey,
    onlinePayment: { isReady: hasOnlinePayment, isLoading: isStoreLoading },
    freeDelivery: { isReady: freeDelivery.products.length > 0, isLoading: freeDelivery.isLoading },
    scheduledDelivery: { isReady: scheduled.count > 0, isLoading: scheduled.isLoading },
  } satisfies Record<string, Block>;
}

export type HomeBlocks = ReturnType<typeof useHomeBlocks>;

/** Milliseconds that a block is waited for. */
const PATIENCE = 5000;
/** As many blocks fill the screen below the categories. */
const FILLING = 3;

/**
 * Blocks come on show from the top down, each once those above it are known: what stands is never pushed away. Then, in
 * the same way, come the places. What lies below the first screen leaves that one time to get its pictures.
 */
export function useStandingBlocks(blocks: HomeBlocks) {
  const [isComplete, setIsComplete] = useState(false);
  const [isFirstScreenDrawn, setIsFirstScreenDrawn] = useState(arePicturesDrawnAside);
  const names = Object.keys(blocks) as (keyof HomeBlocks)[];
  const awaited = names.findIndex((name) => blocks[name].isLoading && !blocks[name].isReady);
  const known = awaited < 0 ? names : names.slice(0, awaited);
  const lastOnScreen = known.filter((name) => blocks[name].isReady)[FILLING - 1];
  const isScreenFull = awaited < 0 || lastOnScreen !== undefined;
  if (awaited < 0 && isFirstScreenDrawn && !isComplete) setIsComplete(true);

  useEffect(() => {
    const timer = setTimeout(() => setIsComplete(true), PATIENCE);
    return () => clearTimeout(timer);
  }, []);
  useEffect(() => {
    if (isScreenFull && !isFirstScreenDrawn) pictures.stand().then(() => setIsFirstScreenDrawn(true));
  }, [isScreenFull, isFirstScreenDrawn]);

  if (isComplete) return { isComplete, isScreenFull, standing: names };
  const isCut = !isFirstScreenDrawn && lastOnScreen !== undefined;
  return { isComplete, isScreenFull, standing: isCut ? known.slice(0, known.indexOf(lastOnScreen) + 1) : known };
}

type HomeHeaderProps = {
  blocks: HomeBlocks;
  /** Those whose turn has come. */
  standing: (keyof HomeBlocks)[];
  /** Nobody looks: what comes late may take its place. */
  canMove: boolean;
  onPlacePress: (press: PlacePress) => void;
  onCashbackBannerPress: () => void;
};

/** Everything that stands above the places and scrolls with them. */
export function HomeHeader({ blocks, standing, canMove, onPlacePress, onCashbackBannerPress }: HomeHeaderProps) {
  const placesLength = useAppSelector(({ places }) => places.placesList.length);
  const isExpectingPlaces = useAppSelector(({ places }) => places.placesLoading || places.placesList.length > 0);
  const hasSeenPrivacyPolicy = useAppSelector(({ auth }) => auth.usuarioHasSeenPrivacyPolitics);
  const isScreenDrawn = useIsScreenDrawn();
  const hasPlaces = placesLength > 0;
  const content: Record<keyof HomeBlocks, ReactElement> = {
    banners: (
      <Banners
        placesLength={placesLength}
        setModalCashbackCarouselIsVisible={(isVisible) => isVisible && onCashbackBannerPress()}
      />
    ),
    recommended: <RecommendedProducts />,
    seasonal: <SeasonalProducts />,
    benefits: <BenefitCarousel style={styles.benefits} />,
    survey: <SurveyUser style={!blocks.seasonal.isReady && styles.survey} />,
    onlinePayment: <PlacePagamentoOnlineScroll onPlacePress={onPlacePress} />,
    freeDelivery: <FreeDeliveryProducts />,
    scheduledDelivery: <PlaceHintBannerScheduledDelivery />,
  };
  const onScreen = standing.filter((name) => blocks[name].isReady).slice(0, SEEN);
  return (
    <>
      {/* Going and coming back with every page that loads, it would push the places about. */}
      {!hasSeenPrivacyPolicy && (hasPlaces || !isExpectingPlaces) && <PrivacyStrip />}
      {hasPlaces && <SearchEntry />}
      {hasPlaces && <AppCategoriesCarousel />}
      {standing.map((name) => (
        <LateBlock
          key={name}
          isReady={blocks[name].isReady}
          canMove={canMove}
          isPutOff={!isScreenDrawn && !onScreen.includes(name)}
        >
          {content[name]}
        </LateBlock>
      ))}
      {isExpectingPlaces && standing.length === Object.keys(blocks).length && (
        <SectionTitle strong="estabelecimentos" />
      )}
    </>
  );
}

/** Of as many blocks something is seen before anybody scrolls. */
const SEEN = 2;
/** About what a block takes. */
const BLOCK_HEIGHT = normalizeWidPx(200);

type LateBlockProps = {
  isReady: boolean;
  canMove: boolean;
  /** It lies below the first screen, whose pictures come before it: there is only room for it. */
  isPutOff: boolean;
  children: ReactElement;
};

/**
 * One that comes after its turn takes its place where nobody sees it, or waits until nobody looks: what stands below stays
 * under the finger that is about to press it.
 */
function LateBlock({ isReady, canMove, isPutOff, children }: LateBlockProps) {
  const [isPlaced, setIsPlaced] = useState(isReady);
  const spot = useRef<ComponentRef<typeof View>>(null);
  if (isReady && !isPlaced && canMove) setIsPlaced(true);
  useEffect(() => {
    if (!isReady || isPlaced) return;
    spot.current?.measureInWindow((_left, top) => setIsPlaced(top >= HEIGHT_SCREEN));
  }, [isReady, isPlaced]);
  if (!isReady) return null;
  if (!isPlaced) return <View ref={spot} />;
  return isPutOff ? <View style={styles.room} /> : children;
}

const RecommendedProducts = () => (
  <ProductCarousel
    products={useRecommendedProducts().products}
    boldTitle="Você"
    regularTitle="pode gostar"
    subtitle="inspirado em suas compras recentes"
    requestName="productsByTag"
    clickSourceList="AI_RECOMMENDED_PRODUCTS"
    listName="Você pode gostar"
    listType={ENUM_PLACE_LIST_TYPE.AI_RECOMMENDED_PRODUCTS}
    refetchOnSeeMore
  />
);

const SeasonalProducts = () => (
  <ProductCarousel
    products={useAppSelector(({ produtos }) => produtos.produtosSazonais)}
    boldTitle="tarvo"
    regularTitle="desconto"
    requestName="tarvoDesconto"
    clickSourceList="TARVO_DESCONTO"
    listName="Tarvo Desconto"
    listType={ENUM_PLACE_LIST_TYPE.TELA_INICIAL_TARVO_DESCONTO}
  />
);

const FreeDeliveryProducts = () => (
  <ProductCarousel
    products={useFreeDeliveryProducts().products}
    boldTitle="compre e ganhe"
    regularTitle="frete grátis"
    requestName="freeDelivery"
    clickSourceList="FRETE_GRATIS"
    listName="Frete Grátis"
    listType={ENUM_PLACE_LIST_TYPE.TELA_INICIAL_FRETE_GRATIS}
  />
);

export const SEARCH_HEIGHT = touchHeight(45);
export const SEARCH_MARGINS = { marginTop: normalizeWidPx(20), marginBottom: normalizeWidPx(8) };

const openSearch = () => navigate(Routes.searchScreen, { comesFromFakeInput: true, isSearchIconSecondTap: false });

/** Looks like a field; the search tab has the real one. */
const SearchEntry = () => (
  <Touchable onPress={openSearch} style={styles.bar}>
    <Text numberOfLines={1}>O que você quer hoje?</Text>
    <View aria-hidden>
      <Icon name="search" size={normalizeWidPx(22)} color={colors.brand20} />
    </View>
  </Touchable>
);

const styles = StyleSheet.create({
  room: { height: BLOCK_HEIGHT },
  benefits: { marginBottom: normalizeWidPx(12) },
  survey: { marginTop: normalizeWidPx(20) },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: SEARCH_HEIGHT,
    ...SEARCH_MARGINS,
    marginHorizontal: PAGE_EDGE,
    paddingHorizontal: normalizeWidPx(14),
    borderRadius: SEARCH_HEIGHT / 2,
    borderWidth: 1,
    borderColor: colors.defaultGray10,
  },
});
