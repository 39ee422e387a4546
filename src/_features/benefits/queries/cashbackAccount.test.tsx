import { act, renderHook, waitFor } from '@testing-library/react-native';
import appEventBus, { TD_EVENTS } from '@/services/events';
import { pause } from '@/services/inTime';
import { inApp } from '@/testing/inApp';
import { openStore, sharedMarketplace, signIn } from '@/testing/marketplace';
import { useCashbackAccount } from './cashbackAccount';

const marketplace = sharedMarketplace();
const PATH = '/cashback/get-cashback-extrato';

test('whoever comes back twice on a slow line sees the newest entry, though the list was to go on', async () => {
  const store = openStore();
  await signIn(store, marketplace, '0001');
  const { result } = renderHook(useCashbackAccount, inApp(store));
  await waitFor(() => expect(result.current.state).toBe('ready'));
  marketplace.rules.add({ path: PATH, status: 500 });
  await act(() => result.current.loadNextPage());

  const newest = { extratoTransacoes: [{ ...result.current.entries[0], _id: 'new' }], totalCount: 1 };
  marketplace.rules.add({ path: PATH, delayMs: 20 });
  marketplace.rules.add({ path: PATH, delayMs: 100, body: { r: true, data: newest } });
  for (let time = 0; time < 2; time += 1) {
    await act(async () => void appEventBus.emit(TD_EVENTS.APP_FOREGROUND));
    await act(() => pause(10));
  }
  await waitFor(() => expect(result.current.isRefreshing).toBe(false));
  await waitFor(() => expect(result.current.entries).toMatchObject([{ _id: 'new' }]));
});
