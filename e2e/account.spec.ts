import type { Page } from '@playwright/test';
import type { Sandbox } from '../sandbox/server/index.ts';
import { expect, test } from './app.ts';
import { pressBack } from './backKey.ts';
import { dispatch } from './store.ts';

const ANA = '0001';
/** Neither name nor CPF, e-mail or address. */
const NEWCOMER = '0003';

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

test.describe('the staff', () => {
  const message = (page: Page) => page.getByRole('textbox', { name: 'Mensagem' });
  const sent = (sandbox: Sandbox) => sandbox.log.list({ path: '/usuarios/feedback' });

  test('hears a newcomer once it knows them: the message arrives with its pictures', async ({
    page,
    sandbox,
    phone,
    openAs,
  }) => {
    await openAs(NEWCOMER);
    await expect(page.getByText('Onde será a entrega?')).toBeVisible();
    await phone('screens.open', 'usuarioFlow', { screen: 'usuarioMenu' });
    await button(page, 'Falar com o time lumeco').click();
    await expect(page.getByText('te conhecer melhor:')).toBeVisible();
    await page.getByLabel('como podemos te chamar?').fill('Caio Prado');
    await page.getByLabel('qual o seu cpf?').fill('52998224725');
    await page.getByLabel('seu melhor email').fill('caio@exemplo.com');
    await button(page, 'confirmar').click();
    await button(page, 'Tive um problema ao finalizar um pedido').click();

    await button(page, 'Enviar').click();
    await expect(page.getByText('Por favor, preencha o campo de mensagem')).toBeVisible();
    await message(page).fill(' O botão não responde. ');
    await message(page).fill('x'.repeat(1001));
    await expect(message(page)).toHaveValue(' O botão não responde. ');
    await button(page, 'adicionar arquivos').click();
    const chooser = page.waitForEvent('filechooser');
    await button(page, 'abrir galeria').click();
    await (await chooser).setFiles(['src/assets/favicon.png', 'src/assets/icon.png']);
    await expect(page.getByText('icon.png', { exact: true })).toBeVisible();

    sandbox.rules.add({ path: '/usuarios/feedback', status: 500, body: {} });
    await button(page, 'Enviar').click();
    await expect(page.getByRole('alertdialog')).toContainText('Erro ao enviar o feedback');
    await button(page, 'OK').click();
    await expect(page.getByText('icon.png', { exact: true })).toBeVisible();
    await button(page, 'Enviar').click();
    await expect(page.getByText('enviada com sucesso!')).toBeVisible();
    expect(sent(sandbox).at(-1)?.body).toMatchObject({
      message: ' O botão não responde. ',
      tipo: 'PROBLEMA_FINALIZAR_PEDIDO_FEEDBACK_TYPE',
      files: [expect.stringMatching(/^data:image\/(png|jpg);base64,\w/), expect.any(String)],
    });
    await button(page, 'Voltar').last().click();
    await expect(page.getByText('Sobre o que você quer falar?')).toBeVisible();
  });

  test('has answers that lead on, and takes so many messages a day', async ({ page, openAs }) => {
    await openAs(ANA);
    await openMenu(page);
    await button(page, 'Falar com o time lumeco').click();
    await button(page, 'Quero alterar dados da conta').click();
    // An answer without link words: its last lines lead on all the same.
    await page.getByRole('link').click();
    await expect(page.getByText('Ana Souza')).toBeVisible();

    await button(page, 'Falar com o time lumeco').click();
    await button(page, 'Tenho uma dúvida sobre o app').click();
    await message(page).fill('limite');
    await button(page, 'Enviar').click();
    await expect(page.getByText('Você atingiu o limite de Feedback do dia.')).toBeVisible();
    await pressBack(page);
    await expect(page.getByText('Ana Souza')).toBeVisible();
  });
});
