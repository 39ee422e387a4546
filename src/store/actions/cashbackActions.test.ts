/*
 * Checks that when two balance loads overlap, the one begun last decides what the store holds,
 * even if the earlier answer arrives after it.
 */
import { sharedMarketplace } from '@/testing/marketplace';
import { signedInStore } from '../testing/signedInStore';
import { loadAvailableBalance } from './cashbackActions';

const sandbox = sharedMarketplace();

test('a balance from before an order does not come back', async () => {
  const { dispatch, state } = signedInStore(sandbox);
  const path = '/cashback/get-cashback-saldo';
  sandbox.rules.add({ path, held: true, body: { r: true, data: { saldo: 30 } } });
  sandbox.rules.add({ path, body: { r: true, data: { saldo: 5 } } });
  const before = dispatch(loadAvailableBalance());
  expect(await dispatch(loadAvailableBalance())).toBe(true);
  // The 30 arrives only now, with 5 already stored: the first load finds itself overtaken and
  // resolves to false.
  sandbox.rules.release();
  expect(await before).toBe(false);
  expect(state().cashback.availableBalance).toEqual({ saldo: 5 });
});
