import { waitFor } from '@testing-library/react-native';
import { phone } from '@/platform/phone';
import { setFailureHandlers } from '@/services/http/failureRouting';
import { pause } from '@/services/inTime';
import { sharedMarketplace } from '@/testing/marketplace';
import { handleResponseError } from '.';

const ignore = () => {};
const signIn = (usuario: { _id?: string } | null) =>
  setFailureHandlers({
    getConnectionType: () => 'wifi',
    getUsuario: () => usuario,
    logOut: ignore,
    avisoManutencao: ignore,
    withoutNetwork: ignore,
    apiConnectionError: ignore,
  });

const marketplace = sharedMarketplace();

beforeEach(() => {
  phone.records.crashReports = [];
});

const failure = new Error('Sem resposta');
const fail = () => Promise.reject(failure).catch(handleResponseError({ methodPath: 'getPlace' }));
const posts = () => marketplace.log.list({ path: '/analytics/app/log-error' });

test("a person's failed request reaches both logs, and its caller", async () => {
  signIn({ _id: 'ana' });
  marketplace.rules.add({ path: '/analytics/app/log-error', status: 500 });
  await expect(fail()).rejects.toBe(failure);
  await expect(fail()).rejects.toBe(failure);
  expect(phone.records.crashReports).toEqual(
    Array(2).fill({ kind: 'message', message: 'event: getPlace \n Sem resposta', scope: undefined }),
  );
  await waitFor(() => expect(posts()).toHaveLength(2));
  expect(posts()[0]?.body).toMatch(
    /^\n {8}Sem resposta \n\n {8}app-version:1\.59\.0 -- systemName: .* -- systemVersion: .* -- deviceModel: .* -- isEmulator: (true|false)\n {6}$/,
  );
});

test.each([null, {}])('without a signed-in person (%j) only the crash reports hear of it', async (usuario) => {
  signIn(usuario);
  await expect(fail()).rejects.toBe(failure);
  expect(phone.records.crashReports).toHaveLength(1);
  await pause(50);
  expect(posts()).toEqual([]);
});
