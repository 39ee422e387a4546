import { lazy } from 'react';

export { PlaceListaScreen } from './PlaceListaScreen';
export { ClosedRoundedLabel } from './placeGrid/ClosedRoundedLabel';
export { PlaceLista, type PlaceListaHandle } from './placeGrid/PlaceLista';
export { PlaceListaItem } from './placeGrid/PlaceListaItem';
export const AppCategories = lazy(async () => ({
  default: (await import('./categories/AppCategories')).AppCategories,
}));
