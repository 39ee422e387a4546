import type { Page } from '@playwright/test';
import { idOf } from '../sandbox/server/ids.ts';
import type { Sandbox } from '../sandbox/server/index.ts';
import { expect, letArrive, test } from './app.ts';
import { pressBack } from './backKey.ts';
import { askForCode, phoneField, sendCode } from './signIn.ts';
import { dispatch } from './store.ts';

const SEEN_ONBOARDING = 'USER_HAS_SEEN_ONBOARDING';
const ANA = '71900000001';

const inside = (page: Page) => page.getByText('Onde será a entrega?');
const codeField = (page: Page) => page.getByRole('textbox', { name: 'Código' });

/** An installation that has been started before. */
async function openSignIn(page: Page) {
  await page.addInitScript((key) => localStorage.setItem(key, 'true'), SEEN_ONBOARDING);
  await page.goto('/_app/');
  await expect(page.getByText('Aproveite a vida comigo')).toBeVisible();
}

async function openCodeScreen(page: Page) {
  await openSignIn(page);
  await askForCode(page, ANA);
  await expect(page.getByText('Confirme o código')).toBeVisible();
}

test('a digit corrected in the middle of the phone number stays there', async ({ page }) => {
  await openSignIn(page);
  await page.getByText('entrar com telefone').click();
  const field = phoneField(page);
  await field.pressSequentially('71900010002');
  await expect(field).toHaveValue('(71) 9 0001-0002');
  for (let step = 0; step < '-0002'.length; step++) await field.press('ArrowLeft');
  await field.press('Backspace');
  await field.pressSequentially('0');
  await expect(field).toHaveValue('(71) 9 0000-0002');
  // The mask refuses a digit too many, and puts back what it needs itself.
  await field.press('ArrowRight');
  await field.press('Backspace');
  await field.press('Backspace');
  await field.pressSequentially('7');
  await expect(field).toHaveValue('(71) 9 0007-0002');
});

test('the first start shows what the app is about, later ones only the sign-in', async ({ page }) => {
  await page.goto('/_app/');
  await expect(page.getByText('A cidade inteira na sua porta')).toBeVisible();
  await expect(page.getByText('pular')).toBeVisible();
  await page.getByRole('button', { name: 'Continuar' }).click();
  await expect(page.getByText('Ofertas todo dia')).toBeVisible();

  // A finger that moves over less than a third of the width turns no page.
  const swipe = async (from: number, to: number) => {
    await page.mouse.move(from, 300);
    await page.mouse.down();
    await page.mouse.move(to, 300, { steps: 5 });
    await page.mouse.up();
  };
  await swipe(300, 200);
  await expect(page.getByText('Ofertas todo dia')).toBeVisible();
  await swipe(300, 100);
  await expect(page.getByText('Acompanhe cada passo')).toBeVisible();
  await expect(page.getByText('pular')).toBeHidden();
  await pressBack(page);
  await expect(page.getByText('pular')).toBeVisible();

  await page.getByText('pular').click();
  await expect(page.getByText('Aproveite a vida comigo')).toBeVisible();
  await page.getByText('entrar com telefone').click();
  await swipe(100, 350);
  await expect(phoneField(page)).toBeVisible();
  await page.getByRole('button', { name: 'Voltar' }).first().click();
  await expect(page.getByText('entrar com telefone')).toBeVisible();

  await page.reload();
  await expect(page.getByText('entrar com telefone')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Continuar' })).toBeHidden();
});

for (const { server, rule } of [
  { server: 'failing', rule: { status: 500, body: {} } },
  { server: 'without screens', rule: { body: { screens: [] } } },
  { server: 'slow', rule: { held: true } },
]) {
  test(`the app has photos of its own for a server that is ${server}`, async ({ page, sandbox }) => {
    sandbox.rules.add({ path: '/usuarios/onboarding', ...rule });
    await page.goto('/_app/');
    await expect(page.getByText('Quero que você aproveite a vida do seu jeito!')).toBeVisible();
    await page.getByText('pular').click();
    await expect(page.getByText('entrar com telefone')).toBeVisible();
  });
}

test('a shorter list of screens leads to its last one', async ({ page, sandbox }) => {
  const screens = [{ title: 'Só uma', image: { src: `${sandbox.url}/nenhuma.png` } }, { image: null }];
  sandbox.rules.add({ path: '/usuarios/onboarding', held: true, body: { screens } });
  await page.goto('/_app/');
  await page.getByRole('button', { name: 'Continuar' }).click();
  await page.getByRole('button', { name: 'Continuar' }).click();
  await expect(page.getByText('21 categorias de produtos')).toBeVisible();
  sandbox.rules.release();
  await expect(page.getByText('entrar com telefone')).toBeVisible();
  await page.getByRole('button', { name: 'Voltar' }).click();
  await expect(page.getByText('Só uma')).toBeVisible();
});

test('a guest looks around without signing in', async ({ page, sandbox }) => {
  await openSignIn(page);
  await page.getByText('quero me cadastrar depois').click();
  await expect(inside(page)).toBeVisible();
  await expect.poll(() => sandbox.log.list({ path: '/analytics/visitante-entrada-app' }).length).toBe(1);

  await page.reload();
  await expect(page.getByText('quero me cadastrar depois')).toBeVisible();
});

for (const { server, rule } of [
  { server: 'fails', rule: { status: 500, body: {} } },
  { server: 'cannot be reached', rule: { drop: true as const } },
]) {
  test(`a guest enters at the second try when the server ${server}`, async ({ page, sandbox }) => {
    sandbox.rules.add({ path: '/usuarios/visitante-token-v2', times: 0, ...rule });
    await openSignIn(page);
    const retry = page.getByRole('button', { name: 'Tentar novamente' });
    await expect(retry).toBeVisible();
    sandbox.rules.remove();
    await retry.click();
    await page.getByText('quero me cadastrar depois').click();
    await expect(inside(page)).toBeVisible();
  });
}

test('a guest who enters before there is a token gets in when it arrives', async ({ page, sandbox }) => {
  sandbox.rules.add({ path: '/usuarios/visitante-token-v2', held: true });
  await openSignIn(page);
  await page.getByText('quero me cadastrar depois').click();
  await expect(page.getByText('quero me cadastrar depois')).toBeHidden();
  sandbox.rules.release();
  await expect(inside(page)).toBeVisible();
  const sent = sandbox.log.list({}).map(({ headers }) => headers.authorization);
  expect(sent.filter((header) => /undefined|null/.test(header ?? ''))).toEqual([]);
});

test('a code is sent to a mobile number, once the terms are accepted', async ({ page, sandbox }) => {
  await openSignIn(page);
  await page.getByText('entrar com telefone').click();
  await phoneField(page).pressSequentially('7180000000');
  await expect(sendCode(page)).toBeDisabled();
  await expect(page.getByText('Número de telefone inválido')).toBeHidden();
  await phoneField(page).pressSequentially('1');
  await expect(page.getByText('Número de telefone inválido')).toBeVisible();
  await expect(sendCode(page)).toBeDisabled();

  await phoneField(page).fill('');
  await phoneField(page).pressSequentially(`${ANA}9`);
  await expect(phoneField(page)).toHaveValue('(71) 9 0000-0001');
  await sendCode(page).click();
  const terms = page.getByText('Você precisa concordar com os termos e políticas para continuar');
  await expect(terms).toBeVisible();
  expect(sandbox.log.list({ path: `/usuarios/codigoLogin/55${ANA}` })).toHaveLength(0);
  await page.getByRole('checkbox').click();
  await expect(terms).toBeHidden();
  await sendCode(page).click();
  await expect(page.getByText('(71) 9 0000-0001')).toBeVisible();
  expect(sandbox.log.list({ path: `/usuarios/codigoLogin/55${ANA}` })).toHaveLength(1);
});

test.describe('a code that is not sent', () => {
  test('says why, and can be asked for again', async ({ page, sandbox }) => {
    await openSignIn(page);
    await askForCode(page, '71900009003');
    await expect(page.getByText('Limite diário atingido')).toBeVisible();
    sandbox.rules.add({ path: '/usuarios/codigoLogin/*', drop: true, times: 0 });
    await sendCode(page).click();
    await page.getByRole('button', { name: 'Fechar' }).click();
    sandbox.rules.remove();
    await phoneField(page).fill('71900009002');
    await sendCode(page).click();
    await expect(page.getByText('Enviamos um SMS agorinha...Segura aí 😁')).toBeVisible();
    await page.getByText('digitar o código').click();
    await expect(page.getByText('(71) 9 0000-9002')).toBeVisible();
  });

  test('opens no screen for somebody who went back meanwhile', async ({ page, sandbox }) => {
    await openSignIn(page);
    sandbox.rules.add({ path: '/usuarios/codigoLogin/*', held: true });
    await askForCode(page, ANA);
    await expect(sendCode(page)).toBeDisabled();
    await page.getByRole('button', { name: 'Voltar' }).click();
    await letArrive(page, sandbox, 'codigoLogin');
    await page.getByText('entrar com telefone').click();
    await expect(phoneField(page)).toBeVisible();
    await expect(page.getByText('Confirme o código')).toBeHidden();
  });
});

test('a right code opens the app, and the next start finds the person again', async ({ page, sandbox }) => {
  await openCodeScreen(page);
  await codeField(page).pressSequentially('1234');
  await expect(inside(page)).toBeVisible();
  await expect(page.getByText('Minha casa')).toBeVisible();
  const analytics = () => page.evaluate(() => JSON.stringify(Reflect.get(globalThis, 'phone').records.analytics));
  await expect.poll(analytics).toContain('SMS verification');
  expect(await analytics()).not.toContain('1234');

  sandbox.rules.add({ path: '/usuarios/token', delayMs: 2000 });
  await page.reload();
  await expect(inside(page)).toBeVisible();
  await expect(page.getByText('Minha casa')).toBeVisible();
});

test('a wrong code can be corrected, an eleventh is not even checked', async ({ page, sandbox }) => {
  await openCodeScreen(page);
  const wrong = page.getByText('Ops! Código incorreto');
  await codeField(page).pressSequentially('1111');
  await expect(wrong).toBeVisible();
  await expect(codeField(page)).toHaveValue('1 1 1 1');
  for (let tries = 2; tries <= 10; tries++) {
    await codeField(page).press('Backspace');
    await expect(wrong).toBeHidden();
    await codeField(page).press('1');
    await expect(wrong).toBeVisible();
  }
  await codeField(page).press('Backspace');
  await codeField(page).press('4');
  await expect(page.getByText('Confirme o código')).toBeHidden();
  await expect(phoneField(page)).toBeVisible();
  expect(sandbox.log.list({ path: '/usuarios/login-v2' })).toHaveLength(10);
});

test('a failed check leaves the way open', async ({ page, sandbox }) => {
  await openCodeScreen(page);
  await codeField(page).pressSequentially('2222');
  await expect(page.getByText('Por favor, tente entrar novamente.')).toBeVisible();
  await expect(codeField(page)).toHaveValue('');

  sandbox.rules.add({ path: '/usuarios/login-v2', drop: true, times: 0 });
  await codeField(page).pressSequentially('1234');
  await page.getByRole('button', { name: 'Fechar' }).click();
  sandbox.rules.remove();
  await expect(page.getByText('Não foi possível verificar. Digite de novo.')).toBeVisible();

  sandbox.rules.add({ path: '/usuarios/login-v2', held: true });
  await codeField(page).pressSequentially('1234');
  await expect(page.getByText('O código não chegou?')).toBeHidden();
  sandbox.rules.release();
  await expect(inside(page)).toBeVisible();
});

test('the code can be sent again after the countdown, or be had by WhatsApp', async ({ page, phone, sandbox }) => {
  await page.clock.install();
  await openCodeScreen(page);
  const bySms = page.getByRole('button', { name: 'Reenviar via SMS' });
  await expect(page.getByText(/^Reenviar em \d+ segundos$/)).toBeVisible();
  await expect(bySms).toBeDisabled();
  await page.clock.runFor(15_000);

  await page.getByText('Reenviar via WhatsApp').click();
  await phone('opener.refuse', 'whatsapp:');
  await page.getByText('Enviar mensagem').click();
  await expect(page.getByText('Não conseguimos identificar o')).toBeVisible();
  await expect(page.getByText('Enviar mensagem')).toBeHidden();
  await pressBack(page);
  await expect(page.getByText('Não conseguimos identificar o')).toBeHidden();

  await codeField(page).pressSequentially('1111');
  await expect(page.getByText('Ops! Código incorreto')).toBeVisible();
  sandbox.rules.add({ path: '/usuarios/codigoLogin/*', status: 500, body: { message: 'Sem sinal' } });
  await bySms.click();
  await expect(page.getByText('Ops! Código incorreto')).toBeHidden();
  await expect(page.getByText('Código enviado via SMS')).toBeHidden();
  await expect(bySms).toBeHidden();
  await page.clock.runFor(4000);
  await expect(bySms).toBeDisabled();
  await page.clock.runFor(15_000);
  await bySms.click();
  await expect(page.getByText('Código enviado via SMS')).toBeVisible();
});

test.describe('a guest who wants to buy', () => {
  const PLACE = idOf('b1', 1);

  /** A guest inside, with an address and a place open, who has just put something into the cart. */
  async function openDialog(page: Page, sandbox: Sandbox) {
    const { _id, usuarioId, ...address } = sandbox.db.addresses.find(() => true)!;
    await page.addInitScript(
      (stored) => localStorage.setItem('TD_USUARIO_ENDERECO_ENTREGA', stored),
      JSON.stringify({ ...address, logradouro: 'Rua do Visitante' }),
    );
    await openSignIn(page);
    await page.getByText('quero me cadastrar depois').click();
    await expect(page.getByText('Rua do Visitante')).toBeVisible();
    await dispatch(page, { type: 'SET_PLACE', payload: { _id: PLACE } });
    await openLoginToPurchase(page);
  }

  async function openLoginToPurchase(page: Page) {
    await dispatch(page, {
      type: 'SET_IS_LOGIN_TO_PURCHASE_MODAL_VISIBLE',
      payload: { isLoginToPurchaseModalVisible: true },
    });
    await expect(page.getByRole('dialog', { name: 'Está quase lá!' })).toContainText(
      'Faça login e garanta o seu pedido',
    );
  }

  const cartsRead = (sandbox: Sandbox) => sandbox.log.list({ path: `/carrinhos/place/${PLACE}/usuario/*` });

  test('signs in without leaving the purchase', async ({ page, sandbox }) => {
    const noGuests = { FILTRAR_PAGAMENTO_ONLINE: true, isIncluded: false };
    sandbox.rules.add({ path: '/usuarios/pagamento-online', body: noGuests });
    await openDialog(page, sandbox);
    sandbox.rules.add({ path: '/usuarios/codigoLogin/*', held: true });
    await askForCode(page, '71900000003');
    await expect(sendCode(page)).toBeDisabled();
    sandbox.rules.release();
    await expect(page.getByText('Confirme o código')).toBeVisible();
    await expect(page.getByText('Faça login e garanta o seu pedido')).toBeHidden();
    await codeField(page).pressSequentially('1234');

    await expect(page.getByText('Confirme o código')).toBeHidden();
    await expect(page.getByText('Rua do Visitante')).toBeVisible();
    const saved = sandbox.log.list({ path: '/usuarios/endereco-entrega-v3' });
    expect(saved.map(({ body }) => body)).toEqual([expect.objectContaining({ logradouro: 'Rua do Visitante' })]);
    await expect.poll(() => cartsRead(sandbox).length).toBe(1);
    // This number is shown on the tab of the orders.
    await expect.poll(() => sandbox.log.list({ path: '/usuarios/pedidos-correntes/count' }).length).toBe(1);
    await page.getByRole('tab', { name: 'Menu' }).click();
    await expect(page.getByText('Formas de pagamento')).toBeVisible();
  });

  test('keeps cart and address when the address cannot be saved', async ({ page, sandbox }) => {
    await openDialog(page, sandbox);
    await askForCode(page, '71900000003');
    await expect(page.getByText('Faça login e garanta o seu pedido')).toBeHidden();
    sandbox.rules.add({ path: '/usuarios/endereco-entrega-v3', status: 500, body: {} });
    await codeField(page).pressSequentially('1234');
    const failure = page.getByText('Um erro inesperado ocorreu. Por favor, tente novamente mais tarde.');
    await expect(failure).toBeVisible();
    await expect.poll(() => cartsRead(sandbox).length).toBe(1);
    await pressBack(page);
    await expect(failure).toBeHidden();
    await expect(page.getByText('Código Correto')).toBeVisible();
    await page.getByRole('button', { name: 'Voltar' }).click();
    await expect(page.getByText('Rua do Visitante')).toBeVisible();
  });

  test('hears why no code comes, and can type one that was sent before', async ({ page, sandbox }) => {
    await openDialog(page, sandbox);
    await askForCode(page, '71900009001');
    await expect(page.getByText('Número de telefone inválido')).toBeVisible();
    await phoneField(page).fill('71900009002');
    await sendCode(page).click();
    await page.getByText('digitar o código').click();
    await expect(page.getByText('Confirme o código')).toBeVisible();
    await expect(page.getByText('Faça login e garanta o seu pedido')).toBeHidden();
  });

  test('can put it off', async ({ page, sandbox }) => {
    await openDialog(page, sandbox);
    await page.getByText('quero me cadastrar depois').click();
    await expect(page.getByText('Faça login e garanta o seu pedido')).toBeHidden();
    await expect(page.getByText('Rua do Visitante')).toBeVisible();
    const events = sandbox.log.list({ path: '/analytics/app' }).map(({ body }) => body);
    expect(events).toContainEqual({ event: 'VISITANTE_QUERO_ME_CADASTRAR_DEPOIS', data: {} });
  });
});

test.describe('a session', () => {
  for (const { server, rule } of [
    { server: 'fails', rule: { status: 500, body: {} } },
    { server: 'cannot be reached', rule: { drop: true as const } },
  ]) {
    test(`is found again at the second try when the server ${server}`, async ({ page, sandbox, openAs }) => {
      sandbox.rules.add({ path: '/usuarios/token', times: 0, ...rule });
      await openAs('0001');
      const retry = page.getByRole('button', { name: 'Tentar novamente' }).last();
      await expect(retry).toBeVisible();
      sandbox.rules.remove();
      await retry.click();
      await expect(page.getByText('Rua Afonso Celso')).toBeVisible();
    });
  }

  test('that has expired leads to the sign-in', async ({ page, sandbox, openAs }) => {
    sandbox.rules.add({ path: '/usuarios/token', status: 401, body: {} });
    await openAs('0001');
    await expect(page.getByText('entrar com telefone')).toBeVisible();
    expect(sandbox.log.list({ path: '/usuarios/token' })).toHaveLength(1);
  });

  test('that is refused in the middle of something has ended for good', async ({ page, sandbox, openAs }) => {
    await openAs('0001');
    const path = '/usuarios/enderecosEntrega/*';
    // The start looks whether the current address still stands.
    await expect.poll(() => sandbox.log.list({ path })).toHaveLength(1);
    sandbox.rules.add({ path, status: 401, body: {} });
    await page.getByText('Rua Afonso Celso').click();
    await expect(page.getByText('entrar com telefone')).toBeVisible();
    expect(await page.evaluate(() => localStorage.getItem('TD_USUARIO_TOKEN'))).toBeNull();
  });
});
