import type { DeliveryAddress } from '@/records';
import { LOCATION_ACTIONS, MUNICIPIO_ACTIONS, RESET_STATE } from '../actionTypes';
import { sliceReducer } from './sliceReducer';

export type UnservedCity = { nome: string; uf: string; cep?: string };

type LocationState = {
  /** The current address, with which places, carts and orders are requested; `{}` in a city that is not served. */
  destinoEntrega: DeliveryAddress | null;
  /** Not set before the first check. */
  municipioDisponivel: boolean | undefined;
  municipioIndisponivelData: UnservedCity | undefined;
};

const initialState = (): LocationState => ({
  destinoEntrega: null,
  municipioDisponivel: undefined,
  municipioIndisponivelData: undefined,
});

export const locationReducer = sliceReducer(initialState, {
  [LOCATION_ACTIONS.SET_DESTINO_ENTREGA]: (_state, address: Partial<DeliveryAddress> | null) => ({
    destinoEntrega: address as DeliveryAddress | null,
  }),
  [MUNICIPIO_ACTIONS.SET_MUNICIPIO_DISPONIVEL]: (
    _state,
    municipioDisponivel: boolean,
    { municipio }: { municipio?: UnservedCity },
  ) => ({ municipioDisponivel, municipioIndisponivelData: municipio }),
  [RESET_STATE]: initialState,
});
