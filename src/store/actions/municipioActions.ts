import { MUNICIPIO_ACTIONS } from '../actionTypes';
import type { UnservedCity } from '../slices/location';

/** Whether the address's city is served; one that is not is shown by its name and state. */
export const setMunicipioDisponivel = (disponivel: boolean, { nome, uf, cep }: Partial<UnservedCity> = {}) => ({
  type: MUNICIPIO_ACTIONS.SET_MUNICIPIO_DISPONIVEL,
  payload: disponivel,
  ...(nome && uf ? { municipio: { nome, uf, cep } } : {}),
});
