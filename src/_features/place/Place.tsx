import { useRouteParams } from '@/services/navigation';
import { PlaceProfileFoodScreen } from './menu/PlaceProfileFoodScreen';
import { useRegisterPlaceAnalytics } from './useRegisterPlaceAnalytics';

/** A place's profile. */
export function Place() {
  const params = useRouteParams('placeProfile');
  useRegisterPlaceAnalytics(params);
  return <PlaceProfileFoodScreen params={params} />;
}
