import { DEFAULT_LIMIT_RESPONSE_SIZE } from '@/config/constants';
import type { AppCategory, Id, PlaceListPage, PlaceRecord } from '@/records';
import { PLACE_ACTIONS, RESET_STATE } from '../actionTypes';
import { type CartsState, cartChanges, initialCarts } from './carts';
import { sliceReducer } from './sliceReducer';

type PlacesState = CartsState & {
  placesList: PlaceRecord[];
  placesLoading: boolean;
  /** Something that stands above the home list is still to come. */
  homeBlocksLoading: boolean;
  placesCategoriasList: AppCategory[];
  placesCategoriasLoading: boolean;
  /** The last page of the home list that arrived, from 1. */
  page: number;
  limit: number;
  placesFavoritos: PlaceRecord[];
  placesFavoritosLoading: boolean;
  /** The last load brought nothing: an empty list says nothing about the person. */
  placesFavoritosFailed: boolean;
  placesTagBusca: PlaceRecord[];
  placeTagBuscaTotalCount: number;
  placeTagBuscaLoading: boolean;
  place: PlaceRecord | null;
  /** Despite its name true while there may be more pages. */
  shouldNotFetchMorePlaces: boolean;
  /** From 0. */
  placeIndexInList: number;
  firstOrderPlace: PlaceRecord[];
  firstOrderPlaceLoading: boolean;
  /** Cart id to the id of its delivery address. */
  addressesAssociatedWithCart: Record<Id, Id>;
};

const initialState = (): PlacesState => ({
  placesList: [],
  placesLoading: true,
  homeBlocksLoading: true,
  placesCategoriasList: [],
  placesCategoriasLoading: false,
  page: 1,
  limit: DEFAULT_LIMIT_RESPONSE_SIZE,
  placesFavoritos: [],
  placesFavoritosLoading: false,
  placesFavoritosFailed: false,
  placesTagBusca: [],
  placeTagBuscaTotalCount: 0,
  placeTagBuscaLoading: false,
  place: null,
  shouldNotFetchMorePlaces: true,
  ...initialCarts(),
  placeIndexInList: 0,
  firstOrderPlace: [],
  firstOrderPlaceLoading: false,
  addressesAssociatedWithCart: {},
});

export const placesReducer = sliceReducer(initialState, {
  ...cartChanges,
  [PLACE_ACTIONS.PLACES_LOADING]: 'placesLoading',
  [PLACE_ACTIONS.PLACES_FETCHED]: (_state, { places }: { places: PlaceRecord[] }) => ({ placesList: places }),
  [PLACE_ACTIONS.PLACELIST_CHANGE_PAGE]: 'page',
  [PLACE_ACTIONS.SHOULD_NOT_FETCH_MORE_PLACES]: 'shouldNotFetchMorePlaces',
  [PLACE_ACTIONS.HOME_BLOCKS_LOADING]: 'homeBlocksLoading',
  [PLACE_ACTIONS.PLACES_CATEGORIAS_LOADING]: 'placesCategoriasLoading',
  [PLACE_ACTIONS.PLACES_CATEGORIAS_FETCHED]: 'placesCategoriasList',
  [PLACE_ACTIONS.PLACES_FAVORITOS_LOADING]: 'placesFavoritosLoading',
  [PLACE_ACTIONS.PLACES_FAVORITOS_FETCHED]: (_state, places: PlaceRecord[]) => ({
    placesFavoritos: places,
    placesFavoritosFailed: false,
  }),
  [PLACE_ACTIONS.PLACES_FAVORITOS_FAILED]: 'placesFavoritosFailed',
  [PLACE_ACTIONS.PLACES_BY_TAG_BUSCA_LOADING]: 'placeTagBuscaLoading',
  [PLACE_ACTIONS.PLACES_BY_TAG_BUSCA_FETCHED]: (state, { data, totalCount }: Partial<PlaceListPage>) => ({
    placesTagBusca: data ?? state.placesTagBusca,
    placeTagBuscaTotalCount: totalCount || state.placeTagBuscaTotalCount,
  }),
  [PLACE_ACTIONS.UPDATE_PLACE]: (state, place: PlaceRecord) => ({ place: { ...state.place, ...place } }),
  [PLACE_ACTIONS.PLACE_INDEX_IN_LIST]: 'placeIndexInList',
  [PLACE_ACTIONS.SET_FIRST_ORDER_PLACE]: 'firstOrderPlace',
  [PLACE_ACTIONS.FIRST_ORDER_PLACE_LOADING]: 'firstOrderPlaceLoading',
  [PLACE_ACTIONS.SET_ADDRESSES_ASSOCIATED_WITH_CART]: (state, addresses: Record<Id, Id>) => ({
    addressesAssociatedWithCart: { ...state.addressesAssociatedWithCart, ...addresses },
  }),
  [RESET_STATE]: initialState,
});
