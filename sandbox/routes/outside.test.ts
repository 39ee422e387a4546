/*
 * Checks how picture addresses are read, that every picture named by the sandbox's data can be
 * drawn, and that visiting a wallet page pays a waiting order. The address cases need no server,
 * while the other two tests each start and close their own sandbox.
 */
import { PAYMENT_METHODS } from '../data/paymentMethods.ts';
import { drawOrder, orderOf } from '../outside/pictures.ts';
import { startSandbox } from '../server/index.ts';
import { askAs } from '../testing.ts';

// Each row holds address, public id, width and height. `h_120,w_100` is read by name, giving 100
// by 120. `w_auto` gives 600 by 600, or 600 by 400 under `produtos`, and `h_90000` alone ends at
// 2000 by 2000.
test.each([
  [
    'tarvo/image/upload/c_thumb,h_120,w_100/f_auto,q_auto/v1/tarvodelivery/lojas/pizza-3',
    'tarvodelivery/lojas/pizza-3',
    100,
    120,
  ],
  ['tarvo/image/upload/h_50,w_80/banana', 'banana', 80, 50],
  ['tarvo/image/upload/c_pad,dpr_auto,w_auto/f_auto,q_auto/v17/a/b_c', 'a/b_c', 600, 600],
  ['tarvo/image/upload/s--abc--/h_90000/v2/x', 'x', 2000, 2000],
  ['tarvo/image/upload/c_pad,dpr_auto,w_auto/v1/a/produtos/pudim', 'a/produtos/pudim', 600, 400],
  ['tarvo/image/upload/c_thumb,h_50,w_50/v1/a/produtos/pudim', 'a/produtos/pudim', 50, 50],
])('the picture address %s', (address, publicId, width, height) => {
  expect(orderOf(address)).toMatchObject({ publicId, width, height });
});

test('whatever the marketplace names has a picture, and only one with words brings letters', async () => {
  const sandbox = await startSandbox();
  const { places, banners, categories } = sandbox.db;
  const named = [
    ...places.all().map(({ capa }) => capa),
    ...banners.all().flatMap(({ imagem, imagemVertical }) => [imagem, imagemVertical]),
    ...categories.all().map(({ imagem }) => imagem),
    ...Object.values(PAYMENT_METHODS).map(({ imagem }) => imagem),
  ].flatMap((image) => image?.publicId ?? []);
  for (const publicId of new Set(named)) {
    const picture = await drawOrder({ publicId, width: 300, height: 150, isTransparent: false });
    // A font is embedded exactly when there is text to draw. The id sits in both arrays so that a
    // failure names the picture.
    expect([publicId, picture.includes('@font-face')]).toEqual([publicId, picture.includes('<text')]);
    expect(picture).not.toMatch(/NaN|undefined|null/);
  }
  await sandbox.close();
});

test('the page of a wallet pays the order that waits for it, once', async () => {
  const sandbox = await startSandbox();
  const visit = async () => (await askAs<string>(sandbox, '0001', 'GET', '/_out/wallet/PICP01')).body;
  expect(await visit()).toContain('está pago');
  expect(sandbox.db.orders.find(({ codigo }) => codigo === 'PICP01')?.status).toBe('AGUARDANDO_APROVACAO');
  // The first visit already changed the order, so this one finds nothing left to pay.
  expect(await visit()).toContain('não espera nenhum pagamento');
  await sandbox.close();
});
