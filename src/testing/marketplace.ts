import { setApiUrl } from '@/config/apiAddress';
import { settings } from '@/platform/settings';
import type { Usuario } from '@/records';
import { firstScreen } from '@/services/firstScreen';
import { setApiClientBaseUrl } from '@/services/http/apiClient';
import { HttpClientAdapter } from '@/services/http/HttpClientAdapter';
import { connectServices } from '@/shell/root/connectServices';
import { type AppDispatch, type AppStore, type StoreAction, setupStore } from '@/store';
import { setClientsToken } from '@/store/actions/auth/clientHeaders';
import { setTokenChecked, setUsuario } from '@/store/actions/authActions';
import { usuarioRecord } from '../../sandbox/data/users';
import { type Sandbox, startSandbox } from '../../sandbox/server';
import { settingsFor } from '../../sandbox/server/settings';

let store = setupStore();
// Connected once, as in the app: a second pair of reply handlers would take the replies apart twice.
connectServices({
  ...store,
  getState: () => store.getState(),
  dispatch: ((action: StoreAction) => store.dispatch(action)) as AppDispatch,
});

/** A marketplace of the test's own, to which the app's clients send. */
export async function openMarketplace(): Promise<Sandbox> {
  const sandbox = await startSandbox();
  Object.assign(settings, settingsFor(sandbox.url));
  setApiUrl(sandbox.url);
  setApiClientBaseUrl(sandbox.url);
  HttpClientAdapter.getInstance().setBaseUrl(sandbox.url);
  return sandbox;
}

/** One marketplace for the tests of a file. Each of them begins without rules, and with an empty log. */
export function sharedMarketplace(): Sandbox {
  const sandbox = {} as Sandbox;
  beforeAll(async () => void Object.assign(sandbox, await openMarketplace()));
  beforeEach(() => {
    sandbox.rules.remove();
    sandbox.log.clear();
  });
  afterAll(() => sandbox.close());
  return sandbox;
}

/** A store as the app starts with, to which refused and lost requests are reported. */
export function openStore(): AppStore {
  store = setupStore();
  return store;
}

/** Signs in one of the seeded people, by the last four digits of their number. */
export async function signIn({ dispatch }: AppStore, { db }: Sandbox, number: string): Promise<Usuario> {
  const user = db.users.find(({ token }) => token === `user-${number}`);
  if (!user) throw new Error(`Nobody has the number ${number}`);
  const usuario = usuarioRecord(user);
  // The sign-in was the first screen, and has been on show: what waits for that may begin.
  firstScreen.announce();
  setClientsToken(usuario.token);
  await dispatch(setUsuario(usuario));
  dispatch(setTokenChecked());
  return usuario;
}
