import { renderHook, waitFor } from '@testing-library/react-native';
import { signedInStore } from '@/store/testing/signedInStore';
import { inApp } from '@/testing/inApp';
import { openMarketplace } from '@/testing/marketplace';
import { hurryTimeouts } from '@/testing/request';
import { useGetIsVerticalBannersVisible } from './verticalBannersSwitch';

test('a switch file that does not answer leaves the wide banners, after a few seconds', async () => {
  const sandbox = await openMarketplace();
  hurryTimeouts();
  sandbox.rules.add({ path: '/_out/bucket/*', held: true });
  const { store } = signedInStore(sandbox);
  const { result } = renderHook(useGetIsVerticalBannersVisible, inApp(store));
  expect(result.current.loading).toBe(true);
  await waitFor(() => expect(result.current.loading).toBe(false));
  expect(result.current.isVerticalBannersVisible).toBe(false);
  expect(store.getState().system.debugErrorCodeIdentifier).toContain(78);
  await sandbox.close();
});
