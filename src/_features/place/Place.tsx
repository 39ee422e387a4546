import { PlaceMarket } from '@/_features/market/PlaceMarket';
import { useRouteParams } from '@/services/navigation';
import { PlaceProfileFoodScreen } from './menu/PlaceProfileFoodScreen';
import { useRegisterPlaceAnalytics } from './useRegisterPlaceAnalytics';

/** A place's profile. The layout follows what the list that led here knew of the place, and stays. */
export function Place() {
  const params = useRouteParams('placeProfile');
  useRegisterPlaceAnalytics(params);
  return params.place.isUniqueBaseActive ? <PlaceMarket params={params} /> : <PlaceProfileFoodScreen params={params} />;
}
