export { PlaceListaScreen } from './PlaceListaScreen';
