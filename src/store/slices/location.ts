import type { DeliveryAddress } from '@/records';
import { LOCATION_ACTIONS, MUNICIPIO_ACTIONS, RESET_STATE, USER_ACTIONS } from '../actionTypes';
import { sliceReducer } from './sliceReducer';

export type UnservedCity = { nome: string; uf: string; cep?: string };

export type LocationState = {
  /** The current delivery address, for which places, carts and orders are asked. */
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
  [LOCATION_ACTIONS.SET_DESTINO_ENTREGA]: 'destinoEntrega',
  [LOCATION_ACTIONS.ENDERECO_ENTREGA_FETCHED]: (_state, { payload }) => ({
    enderecosEntrega: (payload as DeliveryAddress[] | undefined) ?? [],
  }),
  [LOCATION_ACTIONS.ENDERECO_ENTREGA_LOADING]: 'enderecosEntregaLoading',
  [USER_ACTIONS.SET_ENDERECO_SELECIONADO]: 'enderecoSelecionado',
  [MUNICIPIO_ACTIONS.SET_MUNICIPIO_DISPONIVEL]: (_state, { payload, municipio }) => ({
    municipioDisponivel: payload as boolean,
    municipioIndisponivelData: municipio as UnservedCity | undefined,
  }),
  [RESET_STATE]: initialState,
});
