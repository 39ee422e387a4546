import { waitFor } from '@testing-library/react-native';
import { SMALL_CHANGE } from '@/services/http/lostReply';
import { logOut } from '@/store/actions/authActions';
import { BARRA } from '@/store/testing/signedInStore';
import { openMarketplace, openStore, signIn } from '@/testing/marketplace';
import { postSaveAddress } from './savedAddresses';

const SAVE = '/usuarios/endereco-entrega-v3';

test('changes to an address that another phone has deleted make a new one', async () => {
  const sandbox = await openMarketplace();
  const { _id: userId } = await signIn(openStore(), sandbox, '0001');
  const { db, log, rules } = sandbox;
  db.addresses.delete(BARRA._id ?? '');
  const saved = await postSaveAddress({ ...BARRA, numero: '77' }, userId);
  expect(saved).toMatchObject({ numero: '77' });
  expect(db.addresses.get(saved._id ?? '')).toMatchObject({ usuarioId: userId });

  log.clear();
  rules.add({ path: SAVE, body: { r: false, errors: ['CEP inválido'] } });
  await expect(postSaveAddress(saved, userId)).rejects.toThrow('CEP inválido');
  expect(log.list({ path: SAVE })).toHaveLength(1);
  await sandbox.close();
});

test('a new address is saved once, also when nothing came back', async () => {
  const sandbox = await openMarketplace();
  const { _id: userId } = await signIn(openStore(), sandbox, '0001');
  const own = () => sandbox.db.addresses.where(({ usuarioId }) => usuarioId === userId).length;
  const before = own();
  const address = { ...BARRA, _id: undefined, numero: '4321' };

  sandbox.rules.add({ path: SAVE, drop: true });
  await expect(postSaveAddress(address, userId)).rejects.toThrow();
  sandbox.rules.add({ path: SAVE, drop: 'done' });
  expect(await postSaveAddress(address, userId)).toMatchObject({ _id: expect.any(String), numero: '4321' });
  // A gateway gave up waiting for the server, which has saved it.
  sandbox.rules.add({ path: SAVE, status: 504 });
  expect(await postSaveAddress(address, userId)).toMatchObject({ numero: '4321' });
  expect(own()).toBe(before + 1);
  await sandbox.close();
});

test.each([
  ['is being saved', {}],
  ['is refused', { status: 200, body: { r: false } }],
])(
  'a new address that is confirmed again while it %s stands in the list once, as it was confirmed last',
  async (_, reply) => {
    const sandbox = await openMarketplace();
    const { _id: userId } = await signIn(openStore(), sandbox, '0001');
    const address = { ...BARRA, _id: undefined, numero: '5432' };
    sandbox.rules.add({ path: SAVE, delayMs: 100, ...reply });
    const confirmed = ['', 'Portão', 'Portão azul'].map((referencia) =>
      postSaveAddress({ ...address, referencia }, userId),
    );
    await Promise.allSettled(confirmed);
    const saved = sandbox.db.addresses.where(({ numero }) => numero === '5432');
    await sandbox.close();
    expect(saved).toEqual([expect.objectContaining({ referencia: 'Portão azul' })]);
  },
);

test('a new address that was called failed, and is there all the same, is corrected and not added again', async () => {
  const looks = jest.replaceProperty(SMALL_CHANGE, 'looksAfter', []);
  const sandbox = await openMarketplace();
  const { _id: userId } = await signIn(openStore(), sandbox, '0001');
  const address = { ...BARRA, _id: undefined, numero: '7654' };
  sandbox.rules.add({ path: SAVE, drop: 'done' });
  sandbox.rules.add({ path: '/usuarios/enderecosEntrega/*', drop: true });
  await expect(postSaveAddress(address, userId)).rejects.toThrow();
  const corrected = { ...address, referencia: 'Portão azul' };
  // The address is there, and the correction is not.
  sandbox.rules.add({ path: SAVE, drop: true });
  await expect(postSaveAddress(corrected, userId)).rejects.toThrow();
  await postSaveAddress(corrected, userId);
  const saved = sandbox.db.addresses.where(({ numero }) => numero === '7654');
  expect(saved).toEqual([expect.objectContaining({ referencia: 'Portão azul' })]);
  looks.restore();
  await sandbox.close();
});

test('whoever was signed out while an address was being saved can save it once they are back', async () => {
  const sandbox = await openMarketplace();
  const store = openStore();
  const { _id: userId } = await signIn(store, sandbox, '0001');
  const address = { ...BARRA, _id: undefined, numero: '6543' };
  sandbox.rules.add({ path: SAVE, held: true });
  void postSaveAddress(address, userId);
  await waitFor(() => expect(sandbox.log.list({ path: SAVE })).toHaveLength(1));
  await store.dispatch(logOut());
  await signIn(store, sandbox, '0001');
  expect(await postSaveAddress(address, userId)).toMatchObject({ numero: '6543' });
  await sandbox.close();
});
