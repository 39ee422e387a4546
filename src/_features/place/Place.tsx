import { PlaceMarket } from '@/_features/market/PlaceMarket';
import { useRouteParams } from '@/services/navigation';
import { Routes } from '@/services/navigation/routes';
import { PlaceProfileFoodScreen } from './menu/PlaceProfileFoodScreen';
import { useRegisterPlaceAnalytics } from './useRegisterPlaceAnalytics';
// Imported for their own sake: their code runs when this file is preloaded, and not only when a place is pressed.
import '@/_features/market/PlaceMarket';
import './PlacePage';
import './header/PlaceSkeleton';
import './menu/PlaceProfileFoodScreen';

/** A place's profile. The list that led here knows whether it is a market; the layout does not change afterwards. */
export function Place() {
  const params = useRouteParams(Routes.placeProfile);
  useRegisterPlaceAnalytics(params);
  return params.place.isUniqueBaseActive ? <PlaceMarket params={params} /> : <PlaceProfileFoodScreen params={params} />;
}
