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
  const isLoading = useAppSelector(({ places }) => places.placesLoading);
  const hasSeenPrivacyPolicy = useAppSelector(({ auth }) => auth.usuarioHasSeenPrivacyPolitics);
  const isOnlinePaymentOffered = useAppSelector(({ layout }) => layout.pagamentoOnlineVisible);
  return (
    <>
      {/* Coming and going with every load it would push the places about. */}
      {!hasSeenPrivacyPolicy && (hasPlaces || !isLoading) && <PrivacyStrip />}
      {hasPlaces && <SearchEntry />}
      {hasPlaces && <AppCategoriesCarousel />}
      {isOnlinePaymentOffered && <PlacePagamentoOnlineScroll onPlacePress={onPlacePress} />}
      {(isLoading || hasPlaces) && <SectionTitle strong="estabelecimentos" />}
    </>
  );
}
