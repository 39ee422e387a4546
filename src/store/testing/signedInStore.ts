import type { DeliveryAddress } from '@/records';
import { openStore } from '@/testing/marketplace';
import type { Sandbox } from '../../../sandbox/server';
import { idOf } from '../../../sandbox/server/ids';
import { setClientsToken } from '../actions/auth/clientHeaders';
import { AUTH_ACTIONS, LOCATION_ACTIONS } from '../actionTypes';

export const BARRA: DeliveryAddress = {
  _id: idOf('a2', 1),
  logradouro: 'Rua Afonso Celso',
  numero: '120',
  bairro: 'Barra',
  cep: '40140080',
  municipioId: idOf('c1', 1),
  municipio: { _id: idOf('c1', 1), nome: 'Salvador', uf: 'BA' },
  latitudeLongitude: { latitude: -13.0055512, longitude: -38.5268 },
};

export const FEIRA: DeliveryAddress = {
  ...BARRA,
  _id: idOf('a2', 2),
  bairro: 'Centro',
  municipioId: idOf('c1', 2),
  municipio: { _id: idOf('c1', 2), nome: 'Feira de Santana', uf: 'BA' },
};

/** A store whose person, known by the last digits of a phone number, is signed in and has deliveries sent to Barra. */
export function signedInStore(sandbox: Sandbox, digits = '0001') {
  const token = `user-${digits}`;
  const usuario = sandbox.db.users.find((user) => user.token === token);
  if (!usuario) throw new Error(`Nobody has the number ${digits}`);
  setClientsToken(token);
  const store = openStore();
  store.dispatch({ type: AUTH_ACTIONS.SET_USUARIO, payload: usuario });
  store.dispatch({ type: LOCATION_ACTIONS.SET_DESTINO_ENTREGA, payload: BARRA });
  return { store, usuario, dispatch: store.dispatch, state: store.getState };
}
