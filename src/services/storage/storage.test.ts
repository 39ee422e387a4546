import { storage } from '@/platform/storage';
import type { KeyValueStore } from '@/platform/storage/types';
import type { DeliveryAddress } from '@/records';
import { LocalStorageAdapter, localStorageItems } from '.';
import { createProtectedStore } from './protectedStore';

const USER = '5f0000000000000000000001';

test('values lie under the keys and in the forms of installed apps', async () => {
  const address = { logradouro: 'Rua Laranjeiras', numero: '120' } as DeliveryAddress;
  await localStorageItems.token.set('abc');
  await localStorageItems.destinoEntrega.set(address, '');
  await localStorageItems.destinoEntrega.set(null, USER);
  await localStorageItems.showCashbackBalance.set(false, USER);
  await localStorageItems.userHasSeenEmailModal.set(true, USER);

  const stored = ['TD_USUARIO_TOKEN', 'TD_USUARIO_ENDERECO_ENTREGA', `TD_USUARIO_ENDERECO_ENTREGA${USER}`];
  const flags = [`SHOW_CASHBACK_BALANCE${USER}`, `USER_HAS_SEEND_EMAIL_MODAL${USER}`];
  expect(await Promise.all([...stored, ...flags].map((key) => new LocalStorageAdapter().getItem(key)))).toEqual([
    '"abc"',
    JSON.stringify(address),
    'null',
    'false',
    'true',
  ]);
  expect(await localStorageItems.token.get()).toBe('abc');
  expect(await localStorageItems.destinoEntrega.get()).toEqual(address);
  expect(await localStorageItems.destinoEntrega.get(USER)).toBeNull();
  expect(await localStorageItems.showCashbackBalance.get(USER)).toBe(false);
  expect(await localStorageItems.userHasSeenEmailModal.get(USER)).toBe('true');
});

test('of a stored address only what it says is read', async () => {
  await storage.setItem('TD_USUARIO_ENDERECO_ENTREGA', '{"logradouro":"Rua Laranjeiras","numero":null}');
  expect(await localStorageItems.destinoEntrega.get()).toStrictEqual({ logradouro: 'Rua Laranjeiras' });
});

test('a missing value is null, a damaged one a failure', async () => {
  expect(await localStorageItems.orderSuggestions.get()).toBeNull();
  expect(await localStorageItems.userHasSeenOnboarding.get()).toBeNull();
  await storage.setItem('ORDER_SUGGESTIONS', '{"orderCode":');
  await expect(localStorageItems.orderSuggestions.get()).rejects.toThrow(SyntaxError);
  await localStorageItems.orderSuggestions.delete();
  expect(await localStorageItems.orderSuggestions.get()).toBeNull();
});

describe('the protected store of a phone', () => {
  const keys = ['TOKEN', 'GUEST'];

  function storeOf(values: Record<string, string>): KeyValueStore & { values: Map<string, string> } {
    const map = new Map(Object.entries(values));
    return {
      values: map,
      getItem: async (key) => map.get(key) ?? null,
      setItem: async (key, value) => void map.set(key, value),
      removeItem: async (key) => void map.delete(key),
    };
  }

  test('a new installation finds nothing of the one before', async () => {
    const guarded = storeOf({ TOKEN: 'of a removed app', GUEST: 'of a removed app' });
    const store = createProtectedStore({ plain: storeOf({}), guarded, keys });
    expect(await Promise.all(keys.map(store.getItem))).toEqual([null, null]);
  });

  test('an update takes plain values over once', async () => {
    const plain = storeOf({ TOKEN: 'mine', OTHER: 'stays' });
    const guarded = storeOf({});
    const first = createProtectedStore({ plain, guarded, keys });
    expect(await first.getItem('TOKEN')).toBe('mine');
    expect([plain.values.has('TOKEN'), plain.values.get('OTHER')]).toEqual([false, 'stays']);

    await first.setItem('TOKEN', 'newer');
    const nextStart = createProtectedStore({ plain, guarded, keys });
    expect(await nextStart.getItem('TOKEN')).toBe('newer');
  });

  test.each([1, 2, 3, 4])(
    'a move that breaks off at write %i of the plain store is taken up again',
    async (failing) => {
      const plain = storeOf({ TOKEN: 'mine' });
      const guarded = storeOf({});
      let writes = 0;
      const breaking: KeyValueStore = {
        getItem: plain.getItem,
        setItem: (key, value) => (++writes === failing ? Promise.reject(new Error('full')) : plain.setItem(key, value)),
        removeItem: (key) => (++writes === failing ? Promise.reject(new Error('full')) : plain.removeItem(key)),
      };
      const store = createProtectedStore({ plain: breaking, guarded, keys });
      await expect(store.getItem('TOKEN')).rejects.toThrow('full');
      expect(await store.getItem('TOKEN')).toBe('mine');
      expect(plain.values.has('TOKEN')).toBe(false);
    },
  );
});
