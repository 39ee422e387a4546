import { act, renderHook, waitFor } from '@testing-library/react-native';
import { pause } from '@/services/inTime';
import { navigate } from '@/services/navigation';
import type { AppStore } from '@/store';
import { setVisitanteLogado } from '@/store/actions/authActions';
import { screenChange } from '@/store/actions/navActions';
import { deepLinkWasOpenedOnPlaceScreen } from '@/store/actions/noticeActions';
import { LOCATION_ACTIONS } from '@/store/actionTypes';
import type { LinkTarget } from '@/store/slices/notification';
import { BARRA, signedInStore } from '@/store/testing/signedInStore';
import { inApp } from '@/testing/inApp';
import { openStore, sharedMarketplace } from '@/testing/marketplace';
import { idOf } from '../../../sandbox/server/ids';
import { useHomeRedirects } from './useHomeRedirects';

jest.mock('@/services/navigation', () => ({
  ...jest.requireActual('@/services/navigation'),
  navigate: jest.fn(),
}));

const PLACE = idOf('b1', 1);
const PLACE_PATH = `/places/place-for-app/${PLACE}`;

const sandbox = sharedMarketplace();
beforeEach(() => void jest.mocked(navigate).mockClear());

/** The home on show, to which links come. */
function openHome(store: AppStore) {
  store.dispatch(screenChange({ routeName: 'placeLista' }));
  renderHook(useHomeRedirects, inApp(store));
  return {
    follow: (target: LinkTarget) => act(() => store.dispatch(deepLinkWasOpenedOnPlaceScreen(target))),
    notice: () => store.getState().notification,
  };
}

describe('a link to a place', () => {
  const link: LinkTarget = { kind: 'PLACE', data: { placeId: PLACE } };
  const profileOf = (_id: string) => [
    'placeProfile',
    { place: expect.objectContaining({ _id }), clickSourceList: 'LINK_DIRETO', listType: 'SHARE_LINK_PLACE' },
  ];

  test('opens its profile, unless another link has come meanwhile', async () => {
    const { follow, notice } = openHome(signedInStore(sandbox).store);
    const another = idOf('b1', 2);
    sandbox.rules.add({ path: `/places/place-for-app/${another}`, held: true });
    follow({ kind: 'PLACE', data: { placeId: another } });
    follow(link);
    await waitFor(() => expect(notice().deeplink).toBeNull());
    sandbox.rules.release();
    await pause(100);
    expect(jest.mocked(navigate).mock.calls).toEqual([profileOf(PLACE)]);
  });

  test.each([
    ['is not known', { body: { r: false } }],
    ['is refused', { status: 404 }],
  ])('that %s ends in a notice', async (_case, rule) => {
    sandbox.rules.add({ path: PLACE_PATH, ...rule });
    const { follow, notice } = openHome(signedInStore(sandbox).store);
    follow(link);
    await waitFor(() => expect(notice()).toMatchObject({ screen: 'BRANCH_PLACE_NAO_ACHADO', deeplink: null }));
    expect(navigate).not.toHaveBeenCalled();
  });

  test.each([
    ['the server fails', { status: 500 }],
    ['no answer comes', { drop: true }],
  ])('can be followed again when %s', async (_case, rule) => {
    sandbox.rules.add({ path: PLACE_PATH, ...rule });
    const { follow, notice } = openHome(signedInStore(sandbox).store);
    follow(link);
    await waitFor(() => expect(notice().apiConnectionErrorOptions?.btnTitle).toBe('Tentar novamente'));
    expect(notice()).toMatchObject({ screen: '', deeplink: null });
    act(() => notice().apiConnectionErrorOptions?.fn?.());
    await waitFor(() => expect(jest.mocked(navigate).mock.calls).toEqual([profileOf(PLACE)]));
    expect(notice().apiConnectionError).toBe(false);
  });

  test('waits for an address that is served', async () => {
    const { store } = signedInStore(sandbox);
    store.dispatch({ type: LOCATION_ACTIONS.SET_DESTINO_ENTREGA, payload: {} });
    const { follow, notice } = openHome(store);
    follow(link);
    expect(notice().deeplink).toMatchObject(link);
    act(() => void store.dispatch({ type: LOCATION_ACTIONS.SET_DESTINO_ENTREGA, payload: BARRA }));
    await waitFor(() => expect(navigate).toHaveBeenCalled());
  });
});

test('the open carts wait for whoever enters: a guest reads that they need an account, and the wish ends', () => {
  const store = openStore();
  const { follow, notice } = openHome(store);
  follow({ kind: 'CART_LIST' });
  expect(notice()).toMatchObject({ screen: '', deeplink: { kind: 'CART_LIST' } });
  act(() => store.dispatch(setVisitanteLogado()));
  expect(notice()).toMatchObject({
    screen: 'LOGIN_NECESSARY_TO_OPEN_DEEP_LINK',
    branchLinkLoginIsNecessaryMessage: 'Você precisa entrar em sua conta para visualizar seus carrinhos.',
    deeplink: null,
  });
});
