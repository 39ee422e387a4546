import { useAppSelector } from '@/store';
import { AppCategoriesCarousel } from '../categories/AppCategoriesCarousel';
import { PlacePagamentoOnlineScroll } from '../onlinePayment/PlacePagamentoOnlineScroll';
import type { PlacePress } from '../usePlacePress';
import { PrivacyStrip } from './PrivacyStrip';
import { SearchEntry } from './SearchEntry';
import { SectionTitle } from './SectionTitle';

type HomeHeaderProps = { onPlacePress: (press: PlacePress) => void };

/** Everything that stands above the places and scrolls with them. */
export function HomeHeader({ onPlacePress }: HomeHeaderProps) {
  const hasPlaces = useAppSelector(({ places }) => places.placesList.length > 0);
  const isExpectingPlaces = useAppSelector(({ places }) => places.placesLoading || places.placesList.length > 0);
  const hasSeenPrivacyPolicy = useAppSelector(({ auth }) => auth.usuarioHasSeenPrivacyPolitics);
  const isOnlinePaymentOffered = useAppSelector(({ layout }) => layout.pagamentoOnlineVisible);
  return (
    <>
      {/* Going and coming back with every page that loads, it would push the places about. */}
      {!hasSeenPrivacyPolicy && (hasPlaces || !isExpectingPlaces) && <PrivacyStrip />}
      {hasPlaces && <SearchEntry />}
      {hasPlaces && <AppCategoriesCarousel />}
      {isOnlinePaymentOffered && <PlacePagamentoOnlineScroll onPlacePress={onPlacePress} />}
      {isExpectingPlaces && <SectionTitle strong="estabelecimentos" />}
    </>
  );
}
