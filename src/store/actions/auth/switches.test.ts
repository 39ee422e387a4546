import { pause } from '@/services/inTime';
import type { AppStore } from '@/store';
import { openStore, sharedMarketplace, signIn } from '@/testing/marketplace';
import { LOCATION_ACTIONS } from '../../actionTypes';
import { BARRA } from '../../testing/signedInStore';
import { logOut, sendUserScrAcceptation, setNupayAuthBucket } from '../authActions';

const sandbox = sharedMarketplace();
let store: AppStore;

beforeEach(() => {
  store = openStore();
});

test('the bank payment is offered to everybody, in listed cities and to listed people', async () => {
  const file = '/_out/bucket/stg-nupay-pre-authorized-payment-v2.json';
  const nobody = { allowAll: false, municipioIds: [], usuarioIds: [] };
  const { _id } = await signIn(store, sandbox, '0004');
  store.dispatch({ type: LOCATION_ACTIONS.SET_DESTINO_ENTREGA, payload: BARRA });

  const isOffered = async (rule: object) => {
    sandbox.rules.add({ path: file, ...rule });
    await store.dispatch(setNupayAuthBucket());
    return store.getState().auth.isNupayAuthVisible;
  };
  expect(await isOffered({ body: nobody })).toBe(false);
  expect(await isOffered({ body: { ...nobody, allowAll: true } })).toBe(true);
  expect(await isOffered({ status: 500 })).toBe(true);
  expect(await isOffered({ body: { ...nobody, municipioIds: ['elsewhere'] } })).toBe(false);
  expect(await isOffered({ body: { ...nobody, municipioIds: [BARRA.municipioId] } })).toBe(true);
  expect(await isOffered({ body: { ...nobody, usuarioIds: [_id] } })).toBe(true);
});

describe('the answer about the credit report', () => {
  const answer = '/usuarios/*/aceitar-analise-scr';

  test('is not taken for that of the next person', async () => {
    await signIn(store, sandbox, '0004');
    sandbox.rules.add({ path: answer, held: true });
    store.dispatch(sendUserScrAcceptation(true, false));
    await store.dispatch(logOut());
    sandbox.rules.release();
    await pause(100);
    expect(store.getState().auth.usuarioAcceptedScrBanner).toBe(false);
  });

  const failed = 'Por favor, tente novamente mais tarde';
  test.each([
    ['is kept once the server has it', {}, false, ''],
    ['is kept although the reply is lost', { drop: 'done' as const }, false, ''],
    ['is what the server last confirmed when refused', { body: { r: false, errors: ['Um', 'Dois'] } }, true, 'Um-Dois'],
    ['is what the server last confirmed when it cannot be sent', { status: 500 }, true, failed],
  ])('%s', async (_case, rule, accepted, message) => {
    await signIn(store, sandbox, '0004');
    await store.dispatch(sendUserScrAcceptation(true, false));
    sandbox.rules.add({ path: answer, ...rule });
    await store.dispatch(sendUserScrAcceptation(false, true));
    expect(store.getState().notification.generalErrorMsg).toBe(message);
    expect(store.getState().auth).toMatchObject({
      usuarioAcceptedScrBanner: accepted,
      sendUsuarioScrAcceptanceIsLoading: false,
    });
  });
});
