import type { Page } from '@playwright/test';
import { expect, test } from './app.ts';
import { dispatch } from './store.ts';

const ANA = '0001';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

async function openMenu(page: Page) {
  await page.getByRole('tab', { name: 'Menu' }).click();
}

test.describe('the menu', () => {
  test('of a guest leads to the sign-in, and is a new one for whoever signed in to buy', async ({ page, sandbox }) => {
    const { _id, usuarioId, ...address } = sandbox.db.addresses.find(() => true)!;
    await page.addInitScript((stored) => {
      localStorage.setItem('USER_HAS_SEEN_ONBOARDING', 'true');
      localStorage.setItem('TD_USUARIO_ENDERECO_ENTREGA', stored);
    }, JSON.stringify(address));
    await page.goto('/_app/');
    await page.getByText('quero me cadastrar depois').click();
    await openMenu(page);
    await expect(page.getByText('Olá visitante!')).toBeVisible();
    await expect(button(page, 'Sair')).toBeHidden();

    await dispatch(page, {
      type: 'SET_IS_LOGIN_TO_PURCHASE_MODAL_VISIBLE',
      payload: { isLoginToPurchaseModalVisible: true },
    });
    await page.getByText('entrar com telefone').click();
    await page.getByLabel('entre com seu telefone').pressSequentially('71900000001');
    await page.getByRole('checkbox').click();
    await button(page, 'Enviar código por SMS').click();
    await page.getByRole('textbox', { name: 'Código' }).pressSequentially('1234');

    await expect(page.getByText('Ana Souza')).toBeVisible();
    await expect(button(page, 'Cupons')).toBeVisible();
    await button(page, 'Avalie o app').click();
    const rated = () => sandbox.log.list({ path: '/usuarios/set-avaliacao-criada' }).map(({ body }) => body);
    await expect.poll(rated).toEqual([expect.objectContaining({ usuarioId: expect.stringMatching(/^[\da-f]{24}$/) })]);
  });

  test('asks before it signs somebody out', async ({ page, openAs }) => {
    await openAs(ANA);
    await openMenu(page);
    await button(page, 'Sair').click();
    await button(page, 'Não').click();
    await expect(page.getByText('Ana Souza')).toBeVisible();
    await button(page, 'Sair').click();
    await button(page, 'Sim').click();
    await expect(page.getByText('entrar com telefone')).toBeVisible();
    expect(await page.evaluate(() => localStorage.getItem('TD_USUARIO_TOKEN'))).toBeNull();
  });
});

test('a place is suggested, and a suggestion that did not arrive can be sent again', async ({
  page,
  sandbox,
  openAs,
}) => {
  await openAs(ANA);
  await openMenu(page);
  await button(page, 'Sugerir estabelecimento').click();
  const name = page.getByPlaceholder('Digite o nome do estabelecimento');
  const send = button(page, 'Enviar');
  await name.fill('Zé  ');
  await expect(send).toBeDisabled();
  await name.fill('Bar do Zé');
  await send.click();
  await expect(page.getByText('Sugestão enviada')).toBeVisible();
  await button(page, 'Enviar outra sugestão').click();
  await expect(name).toHaveValue('');
  await name.fill('Bar do Zé');

  await dispatch(page, { type: 'SET_MUNICIPIO_DISPONIVEL', payload: false });
  await send.click();
  await expect(page.getByRole('alertdialog')).toContainText('Você precisa adicionar o seu endereço');
  await button(page, 'Ok').click();

  const unserved = {
    type: 'SET_MUNICIPIO_DISPONIVEL',
    payload: false,
    municipio: { nome: 'Aracaju', uf: 'SE' },
  };
  await dispatch(page, unserved);
  sandbox.rules.add({ path: '/places/usuario-sugestao', body: { r: false } });
  await send.click();
  await expect(page.getByText('Não foi possível enviar a sua sugestão')).toBeVisible();
  await expect(name).toHaveValue('Bar do Zé');
  await send.click();
  await expect(page.getByText('Sugestão enviada')).toBeVisible();
  const sent = sandbox.log.list({ path: '/places/usuario-sugestao' }).map(({ body }) => body);
  expect(sent[0]).toMatchObject({ municipioId: expect.any(String), municipioNome: 'Salvador' });
  expect(sent.at(-1)).toEqual({ municipioNome: 'Aracaju', municipioUf: 'SE', placeNome: 'Bar do Zé' });
});
