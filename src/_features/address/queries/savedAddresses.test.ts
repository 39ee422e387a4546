import { BARRA } from '@/store/testing/signedInStore';
import { openMarketplace, openStore, signIn } from '@/testing/marketplace';
import { postSaveAddress } from './savedAddresses';

const SAVE = '/usuarios/endereco-entrega-v3';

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
  expect(own()).toBe(before + 1);
  await sandbox.close();
});
