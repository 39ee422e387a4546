import type { DeliveryAddress } from '@/records';
import { LOCATION_ACTIONS, MUNICIPIO_ACTIONS, RESET_STATE, USER_ACTIONS } from '../actionTypes';
import { sliceReducer } from './sliceReducer';

export type UnservedCity = { nome: string; uf: string; cep?: string };

export type LocationState = {
  /** For which places, carts and orders are asked; `{}` in a city that is not served. */
  destinoEntrega: DeliveryAddress | null;
  /** Not set before the first check. */
  municipioDisponivel: boolean | undefined;
  municipioIndisponivelData: UnservedCity | undefined;
  enderecosEntrega: DeliveryAddress[];
  enderecosEntregaLoading: boolean;
  enderecoSelecionado: DeliveryAddress | null;
};

const initialState = (): LocationState => ({
  destinoEntrega: null,
  municipioDisponivel: undefined,
  municipioIndisponivelData: undefined,
  enderecosEntrega: [],
  enderecosEntregaLoading: false,
  enderecoSelecionado: null,
});

export const locationReducer = sliceReducer(initialState, {
  [LOCATION_ACTIONS.SET_DESTINO_ENTREGA]: (_state, address: Partial<DeliveryAddress> | null) => ({
    destinoEntrega: address as DeliveryAddress | null,
  }),
  [LOCATION_ACTIONS.ENDERECO_ENTREGA_FETCHED]: (_state, enderecosEntrega: DeliveryAddress[] = []) => ({
    enderecosEntrega,
  }),
  [LOCATION_ACTIONS.ENDERECO_ENTREGA_LOADING]: 'enderecosEntregaLoading',
  [USER_ACTIONS.SET_ENDERECO_SELECIONADO]: 'enderecoSelecionado',
  [MUNICIPIO_ACTIONS.SET_MUNICIPIO_DISPONIVEL]: (
    _state,
    municipioDisponivel: boolean,
    { municipio }: { municipio?: UnservedCity },
  ) => ({ municipioDisponivel, municipioIndisponivelData: municipio }),
  [RESET_STATE]: initialState,
});
