import { useScreenNavigation } from '.';
import type { PlaceProfileParams } from './routeParams';
import { Routes } from './routes';

export function useNavigateToPlace() {
  const navigation = useScreenNavigation();
  return {
    /** `viewAux` is false unless the caller says otherwise. */
    navigateToPlace: (params: PlaceProfileParams) =>
      navigation.navigate(Routes.placeProfile, { viewAux: false, ...params }),
  };
}
