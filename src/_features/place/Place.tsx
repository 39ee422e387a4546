import { PlaceMarket } from '@/_features/market/PlaceMarket';
import { useRouteParams } from '@/services/navigation';
import { PlaceProfileFoodScreen } from './menu/PlaceProfileFoodScreen';
import { useRegisterPlaceAnalytics } from './useRegisterPlaceAnalytics';

/** A place's profile. What the opening list knew of it chooses the layout, once and for all. */
export function Place() {
  const params = useRouteParams('placeProfile');
  useRegisterPlaceAnalytics(params);
  return params.place.isUniqueBaseActive ? <PlaceMarket params={params} /> : <PlaceProfileFoodScreen params={params} />;
}
