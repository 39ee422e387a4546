import { setApiUrl } from '@/config/apiAddress';
import { settings } from '@/platform/settings';
import type { Usuario } from '@/records';
import { setApiClientBaseUrl } from '@/services/http/apiClient';
import {
  handleAdapterResponseError,
  handleAdapterResponseSuccess,
  setFailureHandlers,
} from '@/services/http/failureRouting';
import { HttpClientAdapter } from '@/services/http/HttpClientAdapter';
import { type AppStore, setupStore } from '@/store';
import { setClientsToken } from '@/store/actions/auth/clientHeaders';
import { logOut, setTokenChecked, setUsuario } from '@/store/actions/authActions';
import { apiConnectionError, avisoManutencao, withoutNetwork } from '@/store/actions/noticeActions';
import { selectSignedInUsuario } from '@/store/selectors';
import { usuarioRecord } from '../../sandbox/data/users';
import { type Sandbox, startSandbox } from '../../sandbox/server';
import { settingsFor } from '../../sandbox/server/settings';

HttpClientAdapter.getInstance().interceptResponse(handleAdapterResponseSuccess, handleAdapterResponseError);

/** A marketplace of the test's own, to which the app's clients send. */
export async function openMarketplace(): Promise<Sandbox> {
  const sandbox = await startSandbox();
  Object.assign(settings, settingsFor(sandbox.url));
  setApiUrl(sandbox.url);
  setApiClientBaseUrl(sandbox.url);
  HttpClientAdapter.getInstance().setBaseUrl(sandbox.url);
  return sandbox;
}

/** A store as the app starts with, to which refused and lost requests are reported. */
export function openStore(): AppStore {
  const store = setupStore();
  const { dispatch, getState } = store;
  setFailureHandlers({
    getConnectionType: () => getState().system.connectionType,
    getUsuario: () => selectSignedInUsuario(getState()),
    logOut: () => dispatch(logOut()),
    avisoManutencao: () => dispatch(avisoManutencao()),
    withoutNetwork: () => dispatch(withoutNetwork()),
    apiConnectionError: () => dispatch(apiConnectionError()),
  });
  return store;
}

/** Signs in one of the seeded people, by the last four digits of their number. */
export async function signIn({ dispatch }: AppStore, { db }: Sandbox, number: string): Promise<Usuario> {
  const user = db.users.find(({ token }) => token === `user-${number}`);
  if (!user) throw new Error(`Nobody has the number ${number}`);
  const usuario = usuarioRecord(user);
  setClientsToken(usuario.token);
  await dispatch(setUsuario(usuario));
  dispatch(setTokenChecked());
  return usuario;
}
