import { PlaceMarket } from '@/_features/market/PlaceMarket';
import { useRouteParams } from '@/services/navigation';
import { Routes } from '@/services/navigation/routes';
import { PlaceProfileFoodScreen } from './menu/PlaceProfileFoodScreen';
import { useRegisterPlaceAnalytics } from './useRegisterPlaceAnalytics';
// They run as soon as this code is loaded ahead, and not while a press waits for its answer.
import '@/_features/market/PlaceMarket';
import './PlacePage';
import './header/PlaceSkeleton';
import './menu/PlaceProfileFoodScreen';

/** A place's profile. The layout follows what the list that led here knew of the place, and stays. */
export function Place() {
  const params = useRouteParams(Routes.placeProfile);
  useRegisterPlaceAnalytics(params);
  return params.place.isUniqueBaseActive ? <PlaceMarket params={params} /> : <PlaceProfileFoodScreen params={params} />;
}
