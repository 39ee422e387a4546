import { act, renderHook, waitFor } from '@testing-library/react-native';
import appEventBus, { TD_EVENTS } from '@/services/events';
import { pause } from '@/services/inTime';
import { inApp } from '@/testing/inApp';
import { openStore, sharedMarketplace, signIn } from '@/testing/marketplace';
import { useCashbackAccount } from './cashbackAccount';

const marketplace = sharedMarketplace();
const PATH = '/cashback/get-cashback-extrato';

async function openAccount() {
  const store = openStore();
  await signIn(store, marketplace, '0001');
  const { result } = renderHook(useCashbackAccount, inApp(store));
  await waitFor(() => expect(result.current.state).toBe('ready'));
  return result;
}

async function comeBackTwice() {
  for (let time = 0; time < 2; time += 1) {
    await act(async () => void appEventBus.emit(TD_EVENTS.APP_FOREGROUND));
    await act(() => pause(10));
  }
}

test('whoever comes back twice on a slow line sees the newest entry, though the list was to go on', async () => {
  const account = await openAccount();
  marketplace.rules.add({ path: PATH, status: 500 });
  await act(() => account.current.loadNextPage());

  const newest = { extratoTransacoes: [{ ...account.current.entries[0], _id: 'new' }], totalCount: 1 };
  marketplace.rules.add({ path: PATH, delayMs: 20 });
  marketplace.rules.add({ path: PATH, delayMs: 100, body: { r: true, data: newest } });
  await comeBackTwice();
  await waitFor(() => expect(account.current.isRefreshing).toBe(false));
  await waitFor(() => expect(account.current.entries).toMatchObject([{ _id: 'new' }]));
});

test.each([
  ['fails', { status: 500 }, {}, false],
  ['succeeds', {}, { status: 500 }, true],
])('a refresh that %s after a newer one has ended says nothing', async (_how, first, second, hasFailed) => {
  const account = await openAccount();
  marketplace.rules.add({ path: PATH, delayMs: 100, ...first });
  marketplace.rules.add({ path: PATH, delayMs: 20, ...second });
  await comeBackTwice();
  await waitFor(() => expect(account.current.isRefreshing).toBe(false));
  expect(account.current.hasRefreshFailed).toBe(hasFailed);
});
