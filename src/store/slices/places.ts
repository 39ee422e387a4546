import { DEFAULT_LIMIT_RESPONSE_SIZE } from '@/config/constants';
import type { AppCategory, Cart, ChosenPaymentMethod, Id, PlaceListPage, PlaceRecord, Reais } from '@/records';
import { PLACE_ACTIONS, RESET_STATE } from '../actionTypes';
import { sliceReducer } from './sliceReducer';

/** How the person wants to pay one cart; kept while the app runs. */
export type KeptPaymentChoice = { chosenFormOfPayment: ChosenPaymentMethod; changeValue?: Reais };

/** Entries are changed in place, so its identity says nothing; `formOfPayment` and `changeValue` change with them. */
export type KeptPaymentChoices = Map<Id, KeptPaymentChoice>;

export type PlacesState = {
  placesList: PlaceRecord[];
  placesLoading: boolean;
  placesCategoriasList: AppCategory[];
  placesCategoriasLoading: boolean;
  /** The last page of the home list that arrived, from 1. */
  page: number;
  limit: number;
  placesFavoritos: PlaceRecord[];
  placesFavoritosLoading: boolean;
  placesTagBusca: PlaceRecord[];
  placeTagBuscaTotalCount: number;
  placeTagBuscaLoading: boolean;
  place: PlaceRecord | null;
  /** Reads the other way: true while there may be more pages. */
  shouldNotFetchMorePlaces: boolean;
  /** Counts only for its own place: read it with `selectCarrinhoOfPlace`. Empty when the last answer held none. */
  carrinho: Partial<Cart> | null;
  /** By product id. */
  cartProductsQuantity: Record<Id, number>;
  carrinhoLoading: boolean;
  formOfPayment: ChosenPaymentMethod;
  littleCartIdAssociatedWithFormOfPayment: KeptPaymentChoices;
  /** Cash handed over; 0: no change needed. */
  changeValue: Reais;
  carrinhoOperationLoading: boolean;
  /** From 0. */
  placeIndexInList: number;
  hasUnavailableProductOrVariation: boolean;
  firstOrderPlace: PlaceRecord[];
  /** Cart id to the id of its delivery address. */
  addressesAssociatedWithCart: Record<Id, Id>;
};

const initialState = (): PlacesState => ({
  placesList: [],
  placesLoading: true,
  placesCategoriasList: [],
  placesCategoriasLoading: false,
  page: 1,
  limit: DEFAULT_LIMIT_RESPONSE_SIZE,
  placesFavoritos: [],
  placesFavoritosLoading: false,
  placesTagBusca: [],
  placeTagBuscaTotalCount: 0,
  placeTagBuscaLoading: false,
  place: null,
  shouldNotFetchMorePlaces: true,
  carrinho: null,
  cartProductsQuantity: {},
  carrinhoLoading: false,
  formOfPayment: {},
  littleCartIdAssociatedWithFormOfPayment: new Map(),
  changeValue: 0,
  carrinhoOperationLoading: false,
  placeIndexInList: 0,
  hasUnavailableProductOrVariation: false,
  firstOrderPlace: [],
  addressesAssociatedWithCart: {},
});

export const placesReducer = sliceReducer(initialState, {
  [PLACE_ACTIONS.PLACES_LOADING]: 'placesLoading',
  [PLACE_ACTIONS.PLACES_FETCHED]: (_state, { places }: { places: PlaceRecord[] }) => ({ placesList: places }),
  [PLACE_ACTIONS.PLACELIST_CHANGE_PAGE]: 'page',
  [PLACE_ACTIONS.SHOULD_NOT_FETCH_MORE_PLACES]: 'shouldNotFetchMorePlaces',
  [PLACE_ACTIONS.PLACES_CATEGORIAS_LOADING]: 'placesCategoriasLoading',
  [PLACE_ACTIONS.PLACES_CATEGORIAS_FETCHED]: 'placesCategoriasList',
  [PLACE_ACTIONS.PLACES_FAVORITOS_LOADING]: 'placesFavoritosLoading',
  [PLACE_ACTIONS.PLACES_FAVORITOS_FETCHED]: 'placesFavoritos',
  [PLACE_ACTIONS.PLACES_BY_TAG_BUSCA_LOADING]: 'placeTagBuscaLoading',
  [PLACE_ACTIONS.PLACES_BY_TAG_BUSCA_FETCHED]: (state, { data, totalCount }: Partial<PlaceListPage>) => ({
    placesTagBusca: data ?? state.placesTagBusca,
    placeTagBuscaTotalCount: totalCount || state.placeTagBuscaTotalCount,
  }),
  [PLACE_ACTIONS.SET_PLACE]: 'place',
  [PLACE_ACTIONS.UPDATE_PLACE]: (state, place: PlaceRecord) => ({ place: { ...state.place, ...place } }),
  [PLACE_ACTIONS.PLACE_INDEX_IN_LIST]: 'placeIndexInList',
  [PLACE_ACTIONS.CARRINHO_LOADING]: 'carrinhoLoading',
  [PLACE_ACTIONS.CARRINHO_FETCHED]: (_state, carrinho: Partial<Cart> = {}) => ({ carrinho }),
  [PLACE_ACTIONS.CARRINHO_ADDPRODUTO_OK]: 'carrinho',
  [PLACE_ACTIONS.CARRINHO_OPERATION_OK]: 'carrinho',
  [PLACE_ACTIONS.CARRINHO_OPERATION_LOADING]: 'carrinhoOperationLoading',
  [PLACE_ACTIONS.SET_CART_PRODUCTS_QUANTITY]: 'cartProductsQuantity',
  [PLACE_ACTIONS.UPDATE_CART_PRODUCT_QUANTITY]: (
    state,
    { productId, quantity }: { productId: Id; quantity: number },
  ) => ({ cartProductsQuantity: { ...state.cartProductsQuantity, [productId]: quantity } }),
  [PLACE_ACTIONS.SET_FORM_OF_PAYMENT]: 'formOfPayment',
  [PLACE_ACTIONS.SET_LITTLE_CART_ID_ASSOCIATED_WITH_FORM_OF_PAYMENT]: 'littleCartIdAssociatedWithFormOfPayment',
  [PLACE_ACTIONS.SET_LITTLE_CART_CHANGE_VALUE]: 'changeValue',
  [PLACE_ACTIONS.SET_FIRST_ORDER_PLACE]: 'firstOrderPlace',
  [PLACE_ACTIONS.SET_ADDRESSES_ASSOCIATED_WITH_CART]: (state, addresses: Record<Id, Id>) => ({
    addressesAssociatedWithCart: { ...state.addressesAssociatedWithCart, ...addresses },
  }),
  [RESET_STATE]: initialState,
});
