import { waitFor } from '@testing-library/react-native';
import appEventBus, { TD_EVENTS } from '@/services/events';
import { pause } from '@/services/inTime';
import { rootNestedNavigateToOrder } from '@/services/navigation';
import { sharedMarketplace } from '@/testing/marketplace';
import { AUTH_ACTIONS, NAV_ACTIONS } from '../actionTypes';
import type { ScreenAtual } from '../slices/nav';
import { changesOf } from '../testing/changesOf';
import { signedInStore } from '../testing/signedInStore';
import { logOut } from './authActions';
import {
  beginPedidos,
  fetchCountPedidosCorrentes,
  getMorePedidos,
  getPedidos,
  handlePedidoNotification,
  reloadPedidos,
  setPedidosScreenHasMounted,
  updatePedidoInState,
  updateUnreadInState,
} from './orderActions';

jest.mock('@/services/navigation', () => ({
  ...jest.requireActual('@/services/navigation'),
  rootNestedNavigateToOrder: jest.fn(),
}));

const ORDERS_PATH = '/pedidos/usuario/*/minimal/pagined';

const sandbox = sharedMarketplace();
beforeEach(() => void jest.mocked(rootNestedNavigateToOrder).mockClear());

function open(digits?: string) {
  const opened = signedInStore(sandbox, digits);
  const { dispatch, state, usuario } = opened;
  return {
    ...opened,
    system: () => state().system,
    ids: () => state().system.pedidos.map(({ _id }) => _id),
    more: () => dispatch(getMorePedidos()),
    load: (offset: number, setTotal = false, replace = false) =>
      dispatch(getPedidos(10, offset, usuario._id, setTotal, replace)),
  };
}

const page = (totalCount: number, ...ids: string[]) => ({
  body: { r: true, data: { data: ids.map((_id) => ({ _id })), totalCount } },
});

describe('the list of orders', () => {
  test('grows page by page up to the index of the last', async () => {
    const { load, system } = open('0017');
    expect(await load(0, true)).toBe(true);
    expect(system().pedidosTotalCount).toBe(2);
    await load(10);
    await load(20);
    expect(new Set(system().pedidos.map(({ codigo }) => codigo)).size).toBe(25);
    expect(system()).toMatchObject({ pedidosLoading: false });
  });

  test.each([
    ['0017', 25, [0, 10, 20]],
    ['0018', 20, [0, 10, 20]],
    ['0002', 0, [0]],
  ])('of %s, with %d orders, is asked for from %j and no further', async (digits, total, offsets) => {
    const { dispatch, more, system } = open(digits);
    sandbox.log.clear();
    await dispatch(reloadPedidos());
    for (let scroll = 0; scroll < 5; scroll++) await more();
    expect(system().pedidos).toHaveLength(total);
    expect(sandbox.log.list({ path: ORDERS_PATH }).map(({ query }) => Number(query.offset))).toEqual(offsets);
  });

  test('ends where the server has no more, whatever it counted at first', async () => {
    const { dispatch, more } = open();
    const ten = Array.from({ length: 10 }, (_, index) => `${index}`);
    sandbox.rules.add({ path: ORDERS_PATH, ...page(50, ...ten) });
    sandbox.rules.add({ path: ORDERS_PATH, times: 0, ...page(10) });
    await dispatch(reloadPedidos());
    await more();
    sandbox.log.clear();
    await more();
    expect(sandbox.log.list({ path: ORDERS_PATH })).toEqual([]);
  });

  test('skips none when one was removed on another phone', async () => {
    const { dispatch, more, system } = open('0017');
    await dispatch(reloadPedidos());
    const [first, second] = system().pedidos;
    for (const { _id } of [first!, second!]) {
      sandbox.db.orders.get(_id)!.serverOnly.isRemoved = true;
      await more();
      // The list stays, and with it what is known to be gone.
      sandbox.rules.add({ path: ORDERS_PATH, body: { r: false, errors: ['Agora não'] } });
      expect(await dispatch(reloadPedidos())).toBe(false);
    }
    const held = system().pedidos.map(({ _id }) => _id);
    for (const { _id } of [first!, second!]) sandbox.db.orders.get(_id)!.serverOnly.isRemoved = false;
    expect(new Set(held).size).toBe(25);
    expect(held).toHaveLength(25);
  });

  test('goes on after a page that failed', async () => {
    const { dispatch, more, system } = open('0017');
    await dispatch(reloadPedidos());
    await more();
    sandbox.rules.add({ path: ORDERS_PATH, status: 500 });
    await more();
    expect(system().pedidosRest).toBe('failed');
    await more();
    expect(new Set(system().pedidos.map(({ codigo }) => codigo)).size).toBe(25);
  });

  test('is read again as far as it goes, in full or not at all', async () => {
    const { dispatch, more, ids } = open('0017');
    await dispatch(beginPedidos());
    for (let scroll = 0; scroll < 2; scroll++) await more();
    const held = ids();
    expect(held).toHaveLength(25);
    sandbox.db.orders.get(held[1]!)!.serverOnly.isRemoved = true;
    sandbox.rules.add({ path: ORDERS_PATH, status: 500 });
    expect(await dispatch(reloadPedidos())).toBe(false);
    expect(ids()).toEqual(held);
    // One after the other, the pages would leave the removed order on show for long.
    sandbox.log.clear();
    const replies = sandbox.rules.add({ path: ORDERS_PATH, times: 0, held: true });
    const reload = dispatch(reloadPedidos());
    await waitFor(() => expect(sandbox.log.list({ path: ORDERS_PATH })).toHaveLength(3));
    sandbox.rules.remove(replies);
    expect(await reload).toBe(true);
    expect(ids()).toEqual(held.toSpliced(1, 1));
    sandbox.db.orders.get(held[1]!)!.serverOnly.isRemoved = false;

    // A pull begins at the top.
    await dispatch(beginPedidos());
    expect(ids()).toEqual(held.slice(0, 10));
  });

  test.each(['before', 'while'])('goes on when its end came near %s it was read again', async (moment) => {
    const { dispatch, more, ids } = open('0017');
    await dispatch(beginPedidos());
    sandbox.rules.add({ path: ORDERS_PATH, held: true });
    const pages = moment === 'before' ? [more(), dispatch(reloadPedidos())] : [dispatch(reloadPedidos()), more()];
    sandbox.rules.release();
    await Promise.all(pages);
    await waitFor(() => expect(ids()).toHaveLength(20));
  });

  test('holds an order once, and a new one first', async () => {
    const { load, ids } = open();
    sandbox.rules.add({ path: ORDERS_PATH, ...page(3, 'b', 'c') });
    await load(0);
    sandbox.rules.add({ path: ORDERS_PATH, ...page(4, 'c', 'd') });
    await load(10);
    sandbox.rules.add({ path: ORDERS_PATH, ...page(5, 'a', 'b') });
    await load(0);
    expect(ids()).toEqual(['a', 'b', 'c', 'd']);
  });

  test('says of a page that it did not come, and keeps the others', async () => {
    const { dispatch, load, ids, system } = open();
    dispatch(setPedidosScreenHasMounted(true));
    sandbox.rules.add({ path: ORDERS_PATH, ...page(20, 'a') });
    await load(0);
    sandbox.rules.add({ path: ORDERS_PATH, status: 500 });
    const late = load(10);
    expect(system()).toMatchObject({ pedidosLoading: true });
    expect(await late).toBe(false);
    expect(ids()).toEqual(['a']);
    expect(system()).toMatchObject({ pedidosLoading: false });
  });

  test('stays when a refresh brings something else than a page', async () => {
    const { load, ids } = open();
    sandbox.rules.add({ path: ORDERS_PATH, ...page(1, 'a') });
    await load(0);
    sandbox.rules.add({ path: ORDERS_PATH, body: { r: true, data: {} } });
    expect(await load(0, true, true)).toBe(false);
    expect(ids()).toEqual(['a']);
  });

  test('takes no page from before a refresh, nor of a person who has left', async () => {
    const { dispatch, load, ids } = open();
    sandbox.rules.add({ path: ORDERS_PATH, ...page(20, 'old'), held: true });
    sandbox.rules.add({ path: ORDERS_PATH, ...page(20, 'new') });
    const old = load(10);
    expect(await dispatch(reloadPedidos())).toBe(true);
    sandbox.rules.release();
    expect(await old).toBe(false);
    expect(ids()).toEqual(['new']);

    load(0);
    await dispatch(logOut());
    await pause(50);
    expect(ids()).toEqual([]);
  });

  test('takes the new record of an order that it holds, and keeps its unread messages', async () => {
    const { dispatch, load, system } = open();
    await load(0);
    const [first, second] = system().pedidos;
    if (!first || !second) throw new Error('Ana has orders');
    dispatch(updateUnreadInState(second.codigo, 3));
    const { quantityOfUnreadMessages: _listOnly, ...full } = second;
    dispatch(updatePedidoInState({ ...full, status: 'ENTREGUE' }));
    const updated = { ...second, status: 'ENTREGUE', quantityOfUnreadMessages: 3 };
    expect(system().pedidos.slice(0, 2)).toEqual([first, updated]);
  });
});

test('current orders are counted for a signed-in person alone', async () => {
  const { dispatch, system } = open('0014');
  await dispatch(fetchCountPedidosCorrentes());
  expect(system().usuarioPedidosCorrentesCount).toBe(11);
  sandbox.log.clear();
  dispatch({ type: AUTH_ACTIONS.SET_USUARIO, payload: { hints: {} } });
  await dispatch(fetchCountPedidosCorrentes());
  expect(sandbox.log.list()).toEqual([]);
});

describe('an order push', () => {
  const SUGGESTION = 'SEPARATOR_SEND_PRODUCT_SUGGESTION_TO_USER';

  /** What the push does while a screen shows, or while none does yet. */
  function receive(screen: ScreenAtual | null, push: object) {
    const { dispatch, state, usuario } = open();
    if (screen) dispatch({ type: NAV_ACTIONS.NAVIGATION_SCREEN_CHANGE, payload: screen });
    const listener = jest.fn();
    const subscription = appEventBus.addListener(TD_EVENTS.PEDIDO_STATUS_CHANGED, listener);
    const before = state();
    dispatch(handlePedidoNotification({ orderCode: 'AGUA01', userId: usuario._id, ...push }));
    subscription.remove();
    return {
      isAnnounced: listener.mock.calls.length === 1,
      opens: jest.mocked(rootNestedNavigateToOrder).mock.calls.length === 1,
      changes: changesOf(before, state()),
    };
  }

  const HOME: ScreenAtual = { routeName: 'placeLista' };
  const ITS_SCREEN: ScreenAtual = { routeName: 'meuPedido', params: { pedido: { codigo: 'AGUA01' } } };
  const overlay = {
    orderWithSuggestions: { orderCode: 'AGUA01', isModalVisible: true },
    screen: 'ORDER_HAS_SUGGESTIONS',
  };
  const kept = { appOpenedWithOrderNotification: { orderCode: 'AGUA01', wasAppOpenedWithOrderNotification: true } };

  test.each<[string, ScreenAtual | null, object, object]>([
    ['for another person', HOME, { userId: 'other' }, { isAnnounced: false, opens: false, changes: {} }],
    ['that arrives', HOME, {}, { isAnnounced: true, opens: false, changes: {} }],
    [
      'with proposals',
      HOME,
      { pushType: SUGGESTION },
      { isAnnounced: true, opens: false, changes: { notification: overlay } },
    ],
    [
      'with proposals for the order on show',
      ITS_SCREEN,
      { pushType: SUGGESTION },
      { isAnnounced: true, opens: false, changes: {} },
    ],
    [
      'that was opened',
      HOME,
      { pushType: SUGGESTION, shouldNavigateToOrderScreen: true },
      { isAnnounced: true, opens: true, changes: {} },
    ],
    [
      'that started the app',
      null,
      { shouldNavigateToOrderScreen: true },
      { isAnnounced: true, opens: false, changes: { nav: kept } },
    ],
  ])('%s', (_name, screen, push, expected) => {
    expect(receive(screen, push)).toEqual(expected);
  });
});
