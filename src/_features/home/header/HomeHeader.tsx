import { type ReactElement, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon, Text, Touchable } from '@/_components';
import { FailsAlone } from '@/_components/failsAlone';
import { lazyScreen } from '@/_components/lazyScreen';
import { ProductCarousel } from '@/catalogue/products/ProductCarousel';
import { colors, normalizeWidPx, PAGE_EDGE, touchHeight } from '@/config/theme';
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
import { type Block, StandingBlocks } from './StandingBlocks';

const SurveyUser = lazyScreen(() => import('@/_features/engagement/survey/SurveyUser'), 'SurveyUser', null);

/** Counts as ready once its code is there: arriving later, it would push away what stands below. */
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

type HomeBlocks = ReturnType<typeof useHomeBlocks>;

type HomeHeaderProps = {
  /** The blocks that may show, since all those above them have loaded. */
  standing: (keyof HomeBlocks)[];
  /** Those of them that have something to show. */
  ready: (keyof HomeBlocks)[];
  /** All blocks are there, and the places are on show below them. */
  isComplete: boolean;
  /** The home is off the screen, or is being reloaded: a late block may push others away. */
  canMove: boolean;
  isScrolled: boolean;
  onPlacePress: (press: PlacePress) => void;
  onCashbackBannerPress: () => void;
};

/** Everything that stands above the places and scrolls with them. */
export function HomeHeader({
  standing,
  ready,
  isComplete,
  canMove,
  isScrolled,
  onPlacePress,
  onCashbackBannerPress,
}: HomeHeaderProps) {
  const placesLength = useAppSelector(({ places }) => places.placesList.length);
  const isExpectingPlaces = useAppSelector(({ places }) => places.placesLoading || places.placesList.length > 0);
  const hasSeenPrivacyPolicy = useAppSelector(({ auth }) => auth.usuarioHasSeenPrivacyPolitics);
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
    survey: (
      <FailsAlone>
        <SurveyUser style={!ready.includes('seasonal') && styles.survey} />
      </FailsAlone>
    ),
    onlinePayment: <PlacePagamentoOnlineScroll onPlacePress={onPlacePress} />,
    freeDelivery: <FreeDeliveryProducts />,
    scheduledDelivery: <PlaceHintBannerScheduledDelivery />,
  };
  return (
    <>
      {/* Stays through the load of a further page: going and coming back, it would push the places about. */}
      {!hasSeenPrivacyPolicy && (hasPlaces || !isExpectingPlaces) && <PrivacyStrip />}
      {hasPlaces && <SearchEntry />}
      {hasPlaces && <AppCategoriesCarousel />}
      <StandingBlocks standing={standing} ready={ready} content={content} canMove={canMove} isScrolled={isScrolled} />
      {isExpectingPlaces && isComplete && <SectionTitle strong="estabelecimentos" />}
    </>
  );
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
