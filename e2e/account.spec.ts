import type { Page } from '@playwright/test';
import type { Sandbox } from '../sandbox/server/index.ts';
import { button, expect, leaveAndReturn, recorded, test } from './app.ts';
import { pressBack } from './backKey.ts';
import { askForCode } from './signIn.ts';
import { dispatch } from './store.ts';

const ANA = '0001';
/** She has given neither name nor CPF, e-mail or address. */
const NEWCOMER = '0003';
const WITHOUT_EMAIL = '0002';
const WITHOUT_OPEN_ORDERS = '0017';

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
    // The home tells every newcomer of scheduled deliveries.
    await page.getByRole('dialog').getByRole('button', { name: 'Fechar' }).click();
    await openMenu(page);
    await expect(page.getByText('Olá visitante!')).toBeVisible();
    await expect(button(page, 'Sair')).toBeHidden();

    await dispatch(page, {
      type: 'SET_IS_LOGIN_TO_PURCHASE_MODAL_VISIBLE',
      payload: { isLoginToPurchaseModalVisible: true },
    });
    await askForCode(page, '71900000001');
    await expect(page.getByText('Faça login e garanta o seu pedido')).toBeHidden();
    await expect(page.getByText('Confirme o código')).toBeVisible();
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

test('the store opens for nobody who has gone on', async ({ page, sandbox, openAs }) => {
  const RATED = '/usuarios/set-avaliacao-criada';
  await openAs(ANA);
  await openMenu(page);
  const held = sandbox.rules.add({ path: RATED, held: true });
  await button(page, 'Avalie o app').click();
  await expect.poll(() => sandbox.log.list({ path: RATED })).toHaveLength(1);
  await page.getByRole('tab', { name: 'Busca' }).click();
  const answered = page.waitForResponse(/set-avaliacao-criada/);
  sandbox.rules.release(held);
  await answered;
  await page.waitForTimeout(300);
  expect(await recorded(page, 'opened')).toEqual([]);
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

  test('has answers that lead on, and takes so many messages a day', async ({ page, phone, openAs }) => {
    await openAs(ANA);
    await openMenu(page);
    await button(page, 'Falar com o time lumeco').click();
    await button(page, 'Quero ser entregador').click();
    await phone('opener.refuse', 'http');
    await page.getByRole('link', { name: 'Clique aqui' }).click();
    await expect(page.getByText('Erro ao abrir o link, tente novamente mais tarde')).toBeVisible();
    await pressBack(page);
    await button(page, 'Voltar').last().click();
    await button(page, 'Quero alterar dados da conta').click();
    // Only the last lines of this answer are a link.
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

test('personal data are corrected, refused and saved', async ({ page, sandbox, openAs }) => {
  await openAs(ANA);
  await openMenu(page);
  await button(page, 'Dados cadastrais').click();
  const save = button(page, 'salvar');
  const email = page.getByLabel('Email', { exact: true });
  await expect(page.getByLabel('CPF')).not.toBeEditable();
  await expect(save).toBeDisabled();
  const nickname = page.getByLabel('Apelido');
  await nickname.fill('Ana');
  await save.click();
  await expect(page.getByText('Tudo certo 😉!')).toBeVisible();
  await expect(save).toBeInViewport({ ratio: 1 });

  await email.fill('');
  await save.click();
  await expect(page.getByText('E-mail não pode estar vazio.')).toBeVisible();
  await email.fill('usado@exemplo.com');
  await save.click();
  await expect(page.getByText('Este e-mail já está em uso')).toBeVisible();
  await expect(page.getByText('E-mail não pode estar vazio.')).toBeHidden();

  sandbox.rules.add({ path: '/usuarios/*/dados-basicos-v2', body: { r: false } });
  await email.fill('ana@souza.com.br');
  await save.click();
  await expect(page.getByText('Email inválido')).toBeVisible();
  sandbox.rules.add({ path: '/usuarios/*/dados-basicos-v2', status: 500, body: {} });
  await save.click();
  await expect(page.getByText('Um erro inesperado ocorreu.')).toBeVisible();
  await expect(page.getByText('Email inválido')).toBeHidden();
  await save.click();
  await expect(page.getByText('Tudo certo 😉!')).toBeVisible();
  await expect(save).toBeDisabled();

  await nickname.fill('Aninha');
  await save.click();
  await expect(save).toBeDisabled();
  await nickname.fill('');
  await save.click();
  await expect(page.getByText('O apelido não pode ficar vazio.')).toBeVisible();
  await expect(nickname).toHaveValue('Aninha');
  await expect(page.getByText('Tudo certo 😉!')).toBeHidden();
  await expect(save).toBeDisabled();
});

test('personal data stand also when the server cannot renew them', async ({ page, sandbox, openAs }) => {
  await openAs(ANA);
  await openMenu(page);
  await expect(page.getByText('Ana Souza')).toBeVisible();
  const body = { r: false, errors: ['USUARIO_DEVE_ATUALIZAR_O_APLICATIVO'] };
  sandbox.rules.add({ path: '/usuarios/token', times: 0, body });
  await button(page, 'Dados cadastrais').click();
  await expect(page.getByLabel('Nome completo')).toHaveValue('Ana Souza');
});

test('a fault in the personal data is in view on a small phone too', async ({ page, openAs }) => {
  await page.setViewportSize({ width: 320, height: 640 });
  await openAs(ANA);
  await openMenu(page);
  await button(page, 'Dados cadastrais').click();
  await page.getByLabel('Nome completo').fill('');
  await button(page, 'salvar').click();
  await expect(page.getByText('Insira seu nome completo aqui')).toBeInViewport({ ratio: 1 });
});

test('a new number is refused, and another one becomes the own by its code', async ({
  page,
  sandbox,
  phone,
  openAs,
}) => {
  await openAs(ANA);
  await openMenu(page);
  await button(page, 'Mudar número').click();
  await button(page, 'Continuar').click();
  const number = page.getByRole('textbox', { name: 'Número novo' });
  const goOn = button(page, 'Continuar');
  await number.fill('71900000001');
  await expect(page.getByText('Número igual ao seu número atual')).toBeVisible();
  await expect(goOn).toBeDisabled();
  await number.fill('71900009003');
  await goOn.click();
  await expect(page.getByText('Limite diário atingido')).toBeVisible();
  await number.fill('71900009004');
  await goOn.click();
  await expect(page.getByText('Não foi possível enviar o código.')).toBeVisible();

  // An earlier request has sent a code: it can still be typed.
  await number.fill('71900009002');
  await goOn.click();
  await button(page, 'digitar o código').click();
  await expect(page.getByText('(71) 9 0000-9002')).toBeVisible();
  await button(page, 'Voltar').last().click();

  await number.fill('71912345678');
  await goOn.dblclick();
  await expect(page.getByText('(71) 9 1234-5678')).toBeVisible();
  await page.getByRole('textbox', { name: 'Código' }).pressSequentially('1234');
  await expect(page.getByText('+55 71 91234-5678').first()).toBeVisible();
  const asked = sandbox.log.list({ path: '/usuarios/*/solicitar-novo-numero' }).map(({ body }) => body);
  expect(asked.filter((body) => JSON.stringify(body).includes('12345678'))).toHaveLength(1);
  // The codes for other steps go to the new number too.
  const params = { screen: 'deleteAccountSmsCode', params: { reasonForDeletion: 'Outros motivos' } };
  await phone('screens.open', 'usuarioFlow', { screen: 'deleteAccount', params });
  await expect.poll(() => sandbox.log.list({ path: '/usuarios/exclusion-code/5571912345678' }).length).toBe(1);
});

test('of two notification switches pressed in a row neither undoes the other', async ({ page, sandbox, openAs }) => {
  await openAs(ANA);
  await openMenu(page);
  sandbox.rules.add({ method: 'GET', path: '/usuarios/*/optin', status: 500, body: {} });
  await button(page, 'Notificações').click();
  const channel = (name: string) => page.getByRole('switch', { name });
  await expect(channel('SMS')).toBeDisabled();
  await button(page, 'recarregar').click();
  await expect(channel('SMS')).toBeEnabled();

  const { email, whatsapp, sms, notificacao } = sandbox.db.users.find(({ celular }) => celular.endsWith(ANA))!
    .serverOnly.optIn;
  const holdChange = () => sandbox.rules.add({ method: 'POST', path: '/usuarios/*/optin', held: true });
  holdChange();
  await channel('SMS').click({ force: true });
  await channel('Whatsapp').click({ force: true });
  await expect(channel('SMS')).toBeDisabled();
  sandbox.rules.release();
  await expect(channel('Whatsapp')).toBeEnabled();
  await expect(channel('Whatsapp')).toBeChecked({ checked: !whatsapp });
  await expect(channel('SMS')).toBeChecked({ checked: !sms });
  const sent = sandbox.log.list({ method: 'POST', path: '/usuarios/*/optin' }).map(({ body }) => body);
  expect(sent).toEqual([
    { notificacao, email, whatsapp, sms: !sms },
    { notificacao, email, whatsapp: !whatsapp, sms: !sms },
  ]);

  // A change is not lost either when the screen is left and opened again while the change is being sent.
  holdChange();
  await channel('SMS').click({ force: true });
  await pressBack(page);
  await button(page, 'Notificações').click();
  await expect(channel('SMS')).toBeDisabled();
  sandbox.rules.release();
  await expect(channel('Whatsapp')).toBeEnabled();
  await channel('Whatsapp').click({ force: true });
  await expect(channel('Whatsapp')).toBeChecked({ checked: whatsapp });
  await expect(channel('SMS')).toBeChecked({ checked: sms });
  const last = sandbox.log.list({ method: 'POST', path: '/usuarios/*/optin' }).at(-1);
  expect(last?.body).toEqual({ notificacao, email, whatsapp, sms });
});

test('a consent that could not be withdrawn still stands', async ({ page, sandbox, openAs }) => {
  await openAs(ANA);
  await openMenu(page);
  await button(page, 'Privacidade').click();
  await button(page, 'Consultar ao SCR').click();
  const consent = page.getByRole('switch', { name: 'Autorizar consulta' });
  await consent.click({ force: true });
  await expect(consent).toBeChecked();
  await expect(consent).toBeEnabled();
  sandbox.rules.add({ path: '/usuarios/*/aceitar-analise-scr', status: 500, body: {} });
  await consent.click({ force: true });
  await expect(page.getByText('Por favor, tente novamente mais tarde')).toBeVisible();
  await expect(consent).toBeChecked();
});

test.describe('an account', () => {
  async function openDeletion(page: Page) {
    await openMenu(page);
    await button(page, 'Privacidade').click();
    await button(page, 'Excluir minha conta').click();
    await button(page, 'iniciar exclusão de conta').click();
  }

  test('is not deleted while an order is under way, or may be', async ({ page, sandbox, openAs }) => {
    await openAs(ANA);
    sandbox.rules.add({ path: '/usuarios/*/has-open-order', body: '' });
    await openDeletion(page);
    await expect(page.getByText('Um erro inesperado ocorreu.')).toBeVisible();
    await button(page, 'entendi').click();
    await button(page, 'iniciar exclusão de conta').click();
    await expect(page.getByText('possui pedidos em andamento.')).toBeVisible();
    await button(page, 'ir para a aba de pedidos').click();
    await expect(page.getByRole('tab', { name: 'Pedidos', selected: true })).toBeVisible();
  });

  test('is deleted by the fourth digit of its code', async ({ page, sandbox, phone, openAs }) => {
    await openAs(WITHOUT_OPEN_ORDERS);
    await openDeletion(page);
    await button(page, 'avançar').click();
    await expect(page.getByText('selecionar um dos motivos')).toBeVisible();
    await button(page, 'entendi').click();
    await page.getByRole('radio', { name: 'Outros motivos' }).click();
    await button(page, 'avançar').click();
    await page.getByTestId('type-your-reason-delete-account-button').click();
    await expect(page.getByText('o motivo da sua exclusão.')).toBeVisible();
    await button(page, 'entendi').click();
    await page.getByPlaceholder('Escreva aqui...').fill('Vou me mudar.');
    await page.getByTestId('type-your-reason-delete-account-button').click();

    await expect(page.getByPlaceholder('Escreva aqui...')).toBeHidden();
    const code = page.getByRole('textbox', { name: 'Código' });
    await code.pressSequentially('1111');
    await expect(page.getByText('Código inválido')).toBeVisible();
    // A person who looks for the code in another app comes back to the same screen.
    await leaveAndReturn(phone);
    // The reply is lost, but the session no longer counts: so the account is gone.
    sandbox.rules.add({ path: '/usuarios/*/confirm-user-exclusion', drop: 'done', times: 0 });
    await code.fill('1234');
    await expect(page.getByText('Você será deslogado do app')).toBeVisible();
    await expect(page.getByText('Código inválido')).toBeHidden();
    expect(sandbox.log.list({ path: '/usuarios/*/confirm-user-exclusion' }).at(-1)?.body).toEqual({
      exclusionCode: '1234',
      exclusionMotivation: 'Outros motivos',
      exclusionMotivationOpenText: 'Vou me mudar.',
    });
    expect(sandbox.db.users.find(({ celular }) => celular.endsWith(WITHOUT_OPEN_ORDERS))).toBeUndefined();
    await phone('appState.set', 'background');
    await expect(page.getByText('entrar com telefone')).toBeVisible();
  });

  test('asks for another code only after a while, and says what came of it', async ({
    page,
    sandbox,
    phone,
    openAs,
  }) => {
    await page.clock.install();
    await openAs(WITHOUT_OPEN_ORDERS);
    await openMenu(page);
    sandbox.rules.add({ path: '/usuarios/exclusion-code/*', status: 500, body: {} });
    const params = { screen: 'deleteAccountSmsCode', params: { reasonForDeletion: 'Outros motivos' } };
    await phone('screens.open', 'usuarioFlow', { screen: 'deleteAccount', params });
    await expect(page.getByText(/^Reenviar código em \d+ segundos$/)).toBeVisible();
    await expect(page.getByText(/^Não conseguimos enviar um código via SMS para o número/)).toBeVisible();
    const again = button(page, 'reenviar código');
    await expect(again).toBeDisabled();
    await page.clock.runFor(15_000);
    sandbox.rules.add({ path: '/usuarios/exclusion-code/*', body: { r: false } });
    await again.click();
    await expect(page.getByText('Reenviar código em 15 segundos')).toBeVisible();
    await page.clock.runFor(14_000);
    await expect(page.getByText('Reenviar código em 1 segundo', { exact: true })).toBeVisible();
    await page.clock.runFor(1000);
    await again.click();
    await expect(page.getByText('Código reenviado!')).toBeVisible();
    await expect(page.getByText(/^Enviamos um código via SMS para o número/)).toBeVisible();
  });
});

test('the home asks for a missing e-mail until it has an answer', async ({ page, sandbox, phone, openAs }) => {
  await openAs(WITHOUT_EMAIL);
  await expect(page.getByText('O que você quer hoje?')).toBeVisible();
  const comeBack = () => leaveAndReturn(phone);
  const question = page.getByText('Você possui email?');
  await comeBack();
  await button(page, 'sim').click();
  await button(page, 'fechar').click();
  await expect(button(page, 'fechar')).toBeHidden();
  await comeBack();
  await button(page, 'sim').click();
  const email = page.getByLabel('E-mail');
  await email.fill('usado@exemplo.com');
  await button(page, 'salvar').click();
  await expect(page.getByText('Este e-mail já está em uso')).toBeVisible();
  await email.fill('bia@exemplo.com');
  await button(page, 'salvar').click();
  await expect(page.getByText('tudo certo')).toBeVisible();
  const campaigns = () => sandbox.log.list({ path: '/engagement/campanhas/usuario/*/municipio/*/next' }).length;
  const before = campaigns();
  await button(page, 'fechar').click();
  await expect.poll(campaigns).toBe(before + 1);
  await comeBack();
  await expect.poll(campaigns).toBe(before + 2);
  await expect(question).toBeHidden();
});

test('the home does not ask for an e-mail that was given on another screen', async ({ page, openAs }) => {
  await openAs(WITHOUT_EMAIL);
  await openMenu(page);
  await dispatch(page, { type: 'EMAIL_MODAL_MUST_BE_SHOWN', payload: true });
  await button(page, 'Dados cadastrais').click();
  await page.getByLabel('Email', { exact: true }).fill('bia@exemplo.com');
  await button(page, 'salvar').click();
  await expect(page.getByText('Tudo certo 😉!')).toBeVisible();
  await button(page, 'Voltar').last().click();
  await page.getByRole('tab', { name: 'Início' }).click();
  await expect(page.getByText('O que você quer hoje?')).toBeVisible();
  await page.waitForTimeout(1000);
  await expect(page.getByText('Você possui email?')).toBeHidden();
});
