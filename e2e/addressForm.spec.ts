import type { Page } from '@playwright/test';
import type { Sandbox } from '../sandbox/server/index.ts';
import { expect, test } from './app.ts';
import { dispatch } from './store.ts';

const GUEST_ADDRESS = 'TD_USUARIO_ENDERECO_ENTREGA';
const SAVE = '/usuarios/endereco-entrega-v3';
const LOOK_UP = '/usuarios/localizacao-by-endereco';
const FAILURE = { status: 500, body: {} };

const search = (page: Page) => page.getByRole('textbox', { name: 'Qual o endereço?' });
const goOn = (page: Page) => page.getByRole('button', { name: 'continuar' });
const confirm = (page: Page) => page.getByRole('button', { name: 'confirmar localização' });
const addressBar = (page: Page, street: string) => page.getByRole('button', { name: street });
const savedAddresses = ({ log }: Sandbox) => log.list({ path: SAVE }).map(({ body }) => body);
const storedAddress = async (page: Page) =>
  JSON.parse((await page.evaluate((key) => localStorage.getItem(key), GUEST_ADDRESS)) ?? 'null');

async function enterAsGuest(page: Page) {
  await page.addInitScript(() => localStorage.setItem('USER_HAS_SEEN_ONBOARDING', 'true'));
  await page.goto('/_app/');
  await page.getByText('quero me cadastrar depois').click();
  await expect(page.getByText('Onde será a entrega?')).toBeVisible();
}

async function find(page: Page, typed: string, found: string | RegExp) {
  await page.getByRole('button', { name: 'Qual o endereço?' }).click();
  await search(page).pressSequentially(typed);
  await page.getByRole('button', { name: found }).first().click();
}

async function editHome(page: Page) {
  await addressBar(page, 'Rua Afonso Celso').click();
  await page.getByRole('button', { name: 'Opções do endereço de entrega' }).first().click();
  await page.getByRole('button', { name: 'editar endereço' }).click();
  await expect(page.getByText('Edição de endereço')).toBeVisible();
}

async function dragMap(page: Page, right: number, down: number) {
  // The map's code comes with the first map: nobody can drag it before.
  await expect(page.getByTestId('map').locator('.leaflet-container')).toBeVisible();
  const box = await page.getByTestId('map').boundingBox();
  if (!box) throw new Error('There is no map');
  const [x, y] = [box.x + box.width / 2, box.y + box.height * 0.6];
  await page.mouse.move(x, y);
  await page.mouse.down();
  await page.mouse.move(x + right, y + down, { steps: 5 });
  // A map that is let go while it moves slides on.
  await page.waitForTimeout(200);
  await page.mouse.up();
}

test('a guest finds the first address by typing, although the server fails at every step', async ({
  page,
  sandbox,
}) => {
  await enterAsGuest(page);
  sandbox.rules.add({ path: '/util/google-maps/place/autocomplete', ...FAILURE });
  await page.getByText('Qual o endereço?').click();
  await search(page).click();
  await page.keyboard.type('rua bahia');
  await page.getByRole('button', { name: 'Limpar busca' }).click();
  await page.keyboard.type('rua recife 45');
  await expect(page.getByText('A busca não funcionou desta vez.')).toBeVisible();
  await expect(page.getByText('Não encontramos nenhum endereço')).toBeHidden();
  await page.getByRole('button', { name: 'recarregar' }).click();

  sandbox.rules.add({ path: '/util/google-maps/place/details', ...FAILURE });
  sandbox.rules.add({ path: '/municipios/app', ...FAILURE });
  await page.getByRole('button', { name: 'Rua Recife, 45' }).click();
  await page.getByRole('button', { name: 'recarregar' }).last().click();
  await expect(page.getByText('Isso não era pra ter acontecido')).toBeVisible();
  await page.getByRole('button', { name: 'recarregar' }).last().click();

  await goOn(page).click();
  await expect(page.getByText('ops! você esqueceu de preencher campos obrigatórios')).toBeVisible();
  await page.getByLabel('Ponto de referência *').fill('Portão azul');
  await expect(page.getByText('ops! você esqueceu de preencher campos obrigatórios')).toBeHidden();
  sandbox.rules.add({ path: LOOK_UP, ...FAILURE });
  await goOn(page).click();
  await page.getByRole('button', { name: 'entendi' }).click();
  await expect(page.getByLabel('Ponto de referência *')).toHaveValue('Portão azul');
  await goOn(page).click();

  await expect(page.getByText('Rua Recife, 45').filter({ visible: true })).toBeVisible();
  await confirm(page).click();
  await expect(addressBar(page, 'Rua Recife, 45')).toBeVisible();
  expect(savedAddresses(sandbox)).toEqual([]);
  const stored = await storedAddress(page);
  expect(stored).toMatchObject({ cep: '40140130', bairro: 'Barra', numero: '45', referencia: 'Portão azul' });
  expect(stored).toMatchObject({ municipio: { nome: 'Salvador' }, distanceBetweenInitialFinalLatLong: 0 });
  expect(stored).not.toHaveProperty('_id');
});

test('a guest takes the position of the phone, and points at the door on the map', async ({ page, phone, sandbox }) => {
  await page.addInitScript(() => localStorage.setItem('USER_HAS_SEEN_ONBOARDING', 'true'));
  await page.goto('/_app/');
  await phone('permissions.set', 'location', 'granted');
  await phone('position.set', { latitude: -13.0069, longitude: -38.5326 });
  await page.getByText('quero me cadastrar depois').click();
  await page.getByText('Usar minha localização atual').click();
  await page.getByLabel('Ponto de referência *').fill('Portão azul');
  await goOn(page).click();
  await expect(page.getByText('Você está aqui?')).toBeVisible();

  // While the street under the pin is looked up, nothing can be confirmed.
  sandbox.rules.add({ path: '/util/google-maps/geocode', held: true, times: 0 });
  await dragMap(page, -120, -40);
  await expect(confirm(page)).toBeDisabled();
  sandbox.rules.release();
  await confirm(page).click();
  await expect(page.getByText('Você está aqui?')).toBeHidden();
  const { initialLatLong, latitudeLongitude, distanceBetweenInitialFinalLatLong } = await storedAddress(page);
  expect(latitudeLongitude.longitude).toBeGreaterThan(initialLatLong.longitude);
  expect(latitudeLongitude.latitude).toBeLessThan(initialLatLong.latitude);
  expect(distanceBetweenInitialFinalLatLong).toBeGreaterThan(50);
});

test('a saved address is edited while the server is slow and fails, and nothing typed is lost', async ({
  page,
  sandbox,
  openAs,
}) => {
  await openAs('0001');
  await expect(addressBar(page, 'Rua Afonso Celso')).toBeVisible();
  const cutOff = { body: '{"_id":"c1', headers: { 'content-type': 'application/json' } };
  sandbox.rules.add({ path: '/municipios/app', ...cutOff });
  sandbox.rules.add({ path: '/municipios/app', held: true });
  await editHome(page);
  await page.getByLabel('Complemento').fill('Casa dos fundos');
  await expect(page.getByText('Não foi possível carregar os bairros da cidade.')).toBeVisible();
  await page.getByRole('button', { name: 'recarregar' }).click();
  await expect(goOn(page)).toBeDisabled();
  sandbox.rules.release();
  await goOn(page).click();
  await expect(page.getByText('Você está aqui?')).toBeVisible();
  expect(sandbox.log.list({ path: LOOK_UP })).toEqual([]);

  await dragMap(page, 60, 60);
  sandbox.rules.add({ path: SAVE, ...FAILURE });
  await confirm(page).click();
  await expect(page.getByText('Um erro inesperado ocorreu. Por favor, tente novamente mais tarde.')).toBeVisible();
  await page.getByRole('button', { name: 'entendi' }).click();
  await confirm(page).click();
  await expect(page.getByText('Você está aqui?')).toBeHidden();

  const [failed, saved] = savedAddresses(sandbox) as Record<string, unknown>[];
  expect(saved).toEqual(failed);
  expect(saved).toMatchObject({ _id: expect.any(String), complemento: 'Casa dos fundos', alias: 'Minha casa' });
  expect(sandbox.db.addresses.get(String(saved?._id))).toMatchObject({ complemento: 'Casa dos fundos' });
});

test('an address without number is asked about before it is saved from far away', async ({ page, sandbox, openAs }) => {
  await openAs('0001');
  await addressBar(page, 'Rua Afonso Celso').click();
  await page.getByText('cadastrar novo endereço').click();
  await expect(page.getByText('Cadastre um novo endereço')).toBeVisible();
  await find(page, 'rua florianopolis', /^Rua Florianópolis/);
  await page.getByRole('checkbox', { name: 'Sem número' }).click();
  await page.getByLabel('Ponto de referência *').fill('Casa amarela');
  await goOn(page).click();
  await confirm(page).click();
  await expect(page.getByText('Você está muito longe do endereço. Deseja salvar mesmo assim?')).toBeVisible();
  await page.getByText('cancelar').click();
  await expect(page.getByText('Você está muito longe')).toBeHidden();
  expect(savedAddresses(sandbox)).toEqual([]);

  // The question has zoomed the map in, so that the next press saves the address.
  await confirm(page).dblclick();
  await expect(addressBar(page, 'Rua Florianópolis, Sem Número')).toBeVisible();
  expect(savedAddresses(sandbox)).toEqual([expect.objectContaining({ numero: 'SEM NÚMERO' })]);
});

test('an address in a city without service leads home, each time', async ({ page }) => {
  await enterAsGuest(page);
  const asked = page.getByText('Você será o primeiro a saber que chegamos na sua cidade!');
  for (const visit of ['first', 'second']) {
    await find(page, 'rua laranjeiras', /Aracaju/);
    if (visit === 'first') await page.getByRole('button', { name: 'sim' }).click();
    await expect(asked).toBeVisible();
    // The answer for this city is still known after another address was current.
    await dispatch(page, { type: 'SET_DESTINO_ENTREGA', payload: null });
    await expect(asked).toBeHidden();
    await page
      .getByRole('button', { name: /endereço/ })
      .first()
      .click();
  }
});
