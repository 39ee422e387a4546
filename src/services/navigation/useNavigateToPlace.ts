import { type NavigationProp, type ParamListBase, useNavigation } from '@react-navigation/native';
import { type PlaceListType, Routes } from './routes';

export type PlaceProfileParams = {
  place: { _id: string } & Record<string, unknown>;
  /** False unless the caller says otherwise. */
  viewAux?: boolean;
  clickSourceList?: string;
  listType?: PlaceListType;
  listName?: string;
  positionInList?: number;
};

export function useNavigateToPlace() {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  return {
    navigateToPlace: (params: PlaceProfileParams) =>
      navigation.navigate(Routes.placeProfile, { viewAux: false, ...params }),
  };
}
