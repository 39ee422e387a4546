import type { Cart, PlaceRecord } from '@/records';
import { AnalyticsAdapter } from '@/services/analytics';
import { isRouteOpen, openCart, returnTo } from '@/services/navigation';
import { setupStore } from '@/store';
import { NOTIFICATION_ACTIONS, PLACE_ACTIONS } from '../actionTypes';
import { changesOf } from '../testing/changesOf';
import { emailModalMustBeShown, goToCarrinho, resetNav, screenChange } from './navActions';

jest.mock('@/services/navigation', () => ({
  ...jest.requireActual('@/services/navigation'),
  openCart: jest.fn(),
  returnTo: jest.fn(),
  isRouteOpen: jest.fn(),
}));

describe('a change of screen', () => {
  test.each([
    ['placeLista', ['Home']],
    ['meuPedido', []],
  ] as const)('to %s is kept, and told to the analytics as %j', (routeName, expected) => {
    const trackScreen = jest.spyOn(AnalyticsAdapter, 'trackScreen').mockImplementation();
    const store = setupStore();
    const before = store.getState();
    store.dispatch(screenChange({ routeName }));
    expect(changesOf(before, store.getState())).toEqual({ nav: { screenAtual: { routeName } } });
    expect(trackScreen.mock.calls.flat()).toEqual(expected);
    trackScreen.mockRestore();
  });

  test('keeps no secret of its parameters', () => {
    const store = setupStore();
    const onSaved = () => undefined;
    const params = { cvv: '123', truncatedCard: '4111', onSaved, usuario: { nome: 'Ana', token: 'user-0001' } };
    store.dispatch(screenChange({ routeName: 'validateCardRegistration', params }));
    expect(store.getState().nav.screenAtual?.params).toEqual({
      truncatedCard: '4111',
      onSaved,
      usuario: { nome: 'Ana' },
    });
  });
});

test.each([
  ['the cart that has changed', { _id: 'changed' }, true, [{ _id: 'changed' }]],
  ['the cart screen that is open', undefined, true, ['carrinhoLista']],
  ['the cart of the open place', undefined, false, [{ _id: 'open' }]],
])('the notice of differences leads to %s', (_name, place, isOpen, expected) => {
  const store = setupStore();
  jest.mocked(isRouteOpen).mockReturnValue(isOpen);
  jest.clearAllMocks();
  store.dispatch({ type: PLACE_ACTIONS.SET_PLACE, payload: { _id: 'open' } as PlaceRecord });
  store.dispatch({ type: NOTIFICATION_ACTIONS.CARRINHO_AVISO_DIFF, payload: { cart: place && ({ place } as Cart) } });
  store.dispatch(goToCarrinho());
  expect([jest.mocked(openCart).mock.calls, jest.mocked(returnTo).mock.calls].flat(2)).toEqual(expected);
});

test('log-out takes back what was asked of the person', () => {
  const store = setupStore();
  store.dispatch(emailModalMustBeShown(true));
  store.dispatch(resetNav());
  expect(store.getState().nav.emailModalMustAppear).toBe(false);
});
