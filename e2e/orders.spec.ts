/*
 * Follows one order on its own screen: its statuses, its Pix code, failures to load, its rating,
 * and the questions and notices laid over it. A test places an order through the checkout helpers
 * or reaches a stored one by push. Where the order moves on, moveOn changes it in the sandbox and
 * then hands the app a push, which makes it read the order again. The sandbox's log tells how
 * often the app read an order and what it sent. Where something must not appear, some tests pause
 * briefly first, as there is no event to wait for.
 */
import type { Page } from '@playwright/test';
import type { StoredOrder } from '../sandbox/data/orders.ts';
import { idOf } from '../sandbox/server/ids.ts';
import type { Sandbox } from '../sandbox/server/index.ts';
import {
  button,
  dialog,
  expect,
  expectHome,
  letArrive,
  orderPush,
  type Phone,
  pullToReload,
  recorded,
  test,
} from './app.ts';
import { pressBack } from './backKey.ts';
import { CASH, confirm, expectOrderOnShow, openConfirmation, PIX } from './checkout.ts';
import { moveOn, WAY_TO_THE_DOOR } from './orderStatus.ts';
import { routeOnShow } from './store.ts';

const code = (page: Page, text: string) => page.getByRole('heading', { name: text });
/**
 * Takes the last stored order for the one just placed, so it must not be called before the
 * checkout has gone through.
 */
const newOrder = ({ db }: Sandbox) => db.orders.all().at(-1) as StoredOrder;
/**
 * The statuses of the readings of any single order, whatever its code. The list serves both as a
 * count and as a record of which readings failed.
 */
const readings = ({ log }: Sandbox) => log.list({ path: '/pedidos/usuario/codigo/*' }).map(({ status }) => status);

/** Opens the order as a tap on a push about it does. */
async function openOrder(page: Page, phone: Phone, codigo: string) {
  await expectHome(page);
  await phone('push.open', orderPush(codigo));
  // The route is reached even when the order fails to load, which the tests with a failing server
  // rely on.
  await expect.poll(() => routeOnShow(page)).toBe('meuPedido');
}

test('an order that was just placed is followed through its statuses by pushes alone', async ({
  page,
  sandbox,
  phone,
  openAs,
}) => {
  await openAs('0001');
  await openConfirmation(page, CASH);
  await confirm(page).click();
  await expectOrderOnShow(page);
  const { codigo } = newOrder(sandbox);
  await expect(code(page, codigo)).toBeVisible();
  await expect(page.getByText('Pendente', { exact: true })).toBeVisible();
  await expect(page.getByText('R$ 59,33').last()).toBeVisible();

  for (const [status, name] of WAY_TO_THE_DOOR) {
    await moveOn(sandbox, phone, codigo, status);
    await expect(page.getByText(name, { exact: true })).toBeVisible();
  }
  // A push about another order must not make this screen read anything.
  await moveOn(sandbox, phone, 'AGUA02', 'APROVADO');
  // Gives an unwanted reading time to reach the log before the count is taken.
  await page.waitForTimeout(300);
  // One reading for opening the order and one for each of the four statuses make 5. A sixth would
  // come from the push about AGUA02 or from the app asking on its own.
  expect(readings(sandbox)).toHaveLength(1 + WAY_TO_THE_DOOR.length);
});

test('the Pix code of an order opens above it once, and the payment moves it on', async ({
  page,
  sandbox,
  phone,
  openAs,
}) => {
  await openAs('0001');
  await openConfirmation(page, PIX);
  // The code may come after the order.
  sandbox.rules.add({ path: '/pedidos/usuario/codigo/*', delayMs: 500 });
  await confirm(page).click();
  await expect(page.getByText('Agora é hora de fazer o PIX')).toBeVisible();
  const { codigo, chavePagamento } = newOrder(sandbox);
  await expect(page.getByText(chavePagamento ?? '', { exact: true })).toBeVisible();
  await page.getByRole('button', { name: 'Fechar' }).click();
  // Closing the code leaves the order waiting for its payment; only the push below moves it on.
  await expect(page.getByText('Pagamento pendente', { exact: true })).toBeVisible();
  await moveOn(sandbox, phone, codigo, 'AGUARDANDO_APROVACAO');
  await expect(page.getByText('Pendente', { exact: true })).toBeVisible();
  // The reading caused by the push must not open the code again.
  await expect(page.getByText('Agora é hora de fazer o PIX')).toBeHidden();
});

test('an order that does not load offers another try, and one that stands there outlives a failure', async ({
  page,
  sandbox,
  phone,
  openAs,
}) => {
  const path = '/pedidos/usuario/codigo/*';
  await openAs('0001');
  // Fails the first reading only, so 'recarregar' gets the real order.
  sandbox.rules.add({ path, status: 500, body: {} });
  await openOrder(page, phone, 'APRO01');
  await page.getByRole('button', { name: 'recarregar' }).click();
  await expect(page.getByText('Aprovado', { exact: true })).toBeVisible();

  // The same failure now meets an order that is already on show. It must stay, with a message
  // beside it instead of the screen with 'recarregar'.
  sandbox.rules.add({ path, status: 500, body: {} });
  await pullToReload(page);
  await expect(page.getByText('Não foi possível atualizar.')).toBeVisible();
  await expect(page.getByText('Aprovado', { exact: true })).toBeVisible();

  // The reply to the first of two requests comes last. A browser with a cache would wait for it before it sends the other.
  await page.route('**/pedidos/usuario/codigo/*', (route) => route.continue());
  // The held reply carries the old status APROVADO. Were replies applied in the order they arrive,
  // it would undo the newer 'Enviado'.
  sandbox.rules.add({ path, held: true, body: { _id: '1', codigo: 'APRO01', status: 'APROVADO' } });
  await pullToReload(page);
  // The fourth reading is the held one, after 500, 200 and 500. It must be on its way before the
  // push causes the fifth, or the two would not overlap.
  await expect.poll(() => readings(sandbox)).toHaveLength(4);
  await moveOn(sandbox, phone, 'APRO01', 'A_CAMINHO');
  await expect(page.getByText('Enviado', { exact: true })).toBeVisible();
  // The old reply arrives only now, after 'Enviado' is shown. The same check once more proves that
  // the app threw it away.
  await letArrive(page, sandbox, 'codigo/APRO01');
  expect(readings(sandbox)).toEqual([500, 200, 500, 200, 200]);
  await expect(page.getByText('Enviado', { exact: true })).toBeVisible();
});

test('the server says why it does not show an order, and may change its mind', async ({
  page,
  sandbox,
  phone,
  openAs,
}) => {
  await openAs('0001');
  await openOrder(page, phone, 'ERRO01');
  await expect(page.getByText('Pedido indisponível\nTente mais tarde')).toBeVisible();
  const order = sandbox.db.orders.find(({ codigo }) => codigo === 'ERRO01');
  // With the error taken out of the sandbox's record, the same request succeeds, and 'recarregar'
  // is enough to get the order.
  if (order) order.serverOnly.readErrors = undefined;
  await page.getByRole('button', { name: 'recarregar' }).click();
  await expect(page.getByText('Aprovado', { exact: true })).toBeVisible();
});

test('an order that was received is rated: a low grade needs a comment until it is raised', async ({
  page,
  sandbox,
  phone,
  openAs,
}) => {
  await openAs('0001');
  await openOrder(page, phone, 'CAMI01');
  await page.getByRole('button', { name: 'Recebi o pedido' }).click();
  await button(page, 'sim').click();
  await page.getByRole('button', { name: 'Avalie o seu pedido' }).click();
  // The dialog has a row of stars for each of two questions, so first() and last() below tell the
  // rows apart.
  const stars = (value: string) => dialog(page).getByRole('button', { name: value, exact: true });
  const send = dialog(page).getByRole('button', { name: 'enviar avaliação' });
  const warning = page.getByText('Opa, você deu uma nota abaixo de 3');
  await stars('5 estrelas').first().click();
  await stars('2 estrelas').last().click();
  const unanswered = page.getByText('Pediria de novo nesse estabelecimento?');
  const colour = () => unanswered.evaluate((text) => getComputedStyle(text).color);
  // The colour at rest is measured, not written out. The test asks only that it changes when the
  // question is left unanswered and returns with the answer.
  const atRest = await colour();
  await send.click();
  await expect.poll(colour).not.toBe(atRest);
  // A missing answer stops the rating in the app, so no request goes out.
  expect(sandbox.log.list({ path: '/avaliacoes/responder/v2' })).toEqual([]);
  await dialog(page).getByRole('button', { name: 'Não' }).click();
  await expect.poll(colour).toBe(atRest);
  await expect(dialog(page).getByRole('button', { name: 'Não', pressed: true })).toBeVisible();
  // 'Frio' is too short an explanation for 2 stars: sending brings the warning and disables the
  // button. Raising the grade to 3 lifts both without touching the comment, so 3 does not count as
  // low.
  await dialog(page).getByRole('textbox').fill('Frio');
  await send.click();
  await expect(warning).toBeVisible();
  await expect(send).toBeDisabled();
  await stars('3 estrelas').last().click();
  await expect(warning).toBeHidden();
  await expect(send).toBeEnabled();
  // The grade is low again, but this time the longer 'Chegou frio' is accepted.
  await stars('1 estrela').last().click();
  await dialog(page).getByRole('textbox').fill('Chegou frio');
  // The reply is lost, but the order shows that it is rated.
  sandbox.rules.add({ path: '/avaliacoes/responder/v2', drop: 'done', times: 0 });
  await send.click();
  await expect(dialog(page)).toBeHidden();
  await expect(page.getByText('Chegou frio')).toBeVisible();
  const [sent] = sandbox.log.list({ path: '/avaliacoes/responder/v2' });
  // The answers stand in the order of the questions: 5 from the first row, 1 as the last choice in
  // the second, false for 'Não'.
  expect(sent?.body).toMatchObject({ respostas: [5, 1, false], comentario: 'Chegou frio' });
});

test("an order's own question comes before its notices, which then stay read", async ({
  page,
  sandbox,
  phone,
  openAs,
}) => {
  const order = sandbox.db.orders.find(({ codigo }) => codigo === 'FALT01') as StoredOrder;
  // Set on the stored order before sign-in, so the first reading already brings the question along
  // with the notice.
  order.metric = { description: 'Foi fácil acompanhar o seu pedido?', type: 'CSAT', metricName: 'ORDER_TRACKING' };
  const notice = page.getByText('Ops, algum item do seu pedido está em falta');
  await openAs('0001');
  await openOrder(page, phone, 'FALT01');
  await expect(page.getByText('(5) Muito fácil')).toBeVisible();
  await expect(button(page, 'confirmar')).toBeDisabled();
  await page.getByRole('radio', { name: '4' }).click();
  await button(page, 'confirmar').click();
  await expect(page.getByText('Prontinho! 😉')).toBeVisible();
  // The notice must wait its turn: it is still hidden while the thanks for the answer are on show.
  await expect(notice).toBeHidden();
  const [answer] = sandbox.log.list({ path: '/api/metric/feature-feedback' });
  const customFields = { orderCode: 'FALT01', orderStatus: 'EM_SEPARACAO', placeId: idOf('b1', 1) };
  // The answer carries the order's code, status and place with the grade, so it can be told which
  // order it speaks of.
  expect(answer?.body).toEqual({ feedbackRate: 4, metricName: 'ORDER_TRACKING', type: 'CSAT', customFields });
  await button(page, 'entendi').click();

  // The question is still on its way out.
  await page.getByRole('dialog', { name: 'Ops, algum item' }).getByRole('button', { name: 'entendi' }).click();
  await expect(dialog(page)).toBeHidden();
  await button(page, 'Voltar').click();
  await phone('push.open', orderPush('FALT01'));
  await expect(page.getByText('em caso de falta: sugerir itens')).toBeVisible();
  // The text above shows that the order has loaded again. The pause then gives the notice time to
  // come up if it had not been kept as read.
  await page.waitForTimeout(500);
  await expect(notice).toBeHidden();
});

test('proposals for what is missing are told on any screen, and lead through the order to the choice', async ({
  page,
  phone,
  openAs,
}) => {
  await openAs('0001');
  await expectHome(page);
  // The push is received, not tapped, so the app has to speak up on the home screen, where the
  // order is not open.
  await phone('push.receive', orderPush('TROC01', { type: 'SEPARATOR_SEND_PRODUCT_SUGGESTION_TO_USER' }));
  await expect(page.getByText('Ei, o pedido TROC01 precisa ser alterado!')).toBeVisible();
  await button(page, 'ver pedido').click();
  await button(page, 'ver sugestões').click();
  await expect.poll(() => routeOnShow(page)).toBe('orderSuggestions');
  await pressBack(page);
  // After coming back, the order offers the way to the choice as a button, and the dialog does not
  // come a second time.
  await expect(button(page, 'ir para sugestões')).toBeVisible();
  await expect(dialog(page)).toBeHidden();
});

test('whoever is fully happy with an order is led to the store of the phone', async ({
  page,
  sandbox,
  phone,
  openAs,
}) => {
  await openAs('0001');
  await openOrder(page, phone, 'ENTR03');
  await page.getByRole('button', { name: 'Avalie o seu pedido' }).click();
  const five = dialog(page).getByRole('button', { name: '5 estrelas' });
  await five.first().click();
  await five.last().click();
  await dialog(page).getByRole('button', { name: 'Sim' }).click();
  await button(page, 'enviar avaliação').click();
  // The store must not open before the server has noted it: after this failure nothing was opened,
  // and 'Avaliar' can still be clicked for the next try.
  sandbox.rules.add({ path: '/usuarios/set-avaliacao-criada', status: 500, body: {} });
  await button(page, 'Avaliar').click();
  await button(page, 'entendi').click();
  expect(await recorded(page, 'opened')).toEqual([]);
  await button(page, 'Avaliar').click();
  await expect(dialog(page)).toBeHidden();
  // Exactly one address, so the failed try did not open the store later on either.
  expect(await recorded(page, 'opened')).toEqual([expect.stringContaining('/_out/pages/loja')]);
});

test('help with a delivered order asks for the e-mail that the answer goes to', async ({
  page,
  sandbox,
  phone,
  openAs,
}) => {
  const ana = sandbox.db.users.find(({ token }) => token === 'user-0001');
  // The address is emptied before sign-in, so the app starts with a user who has none.
  if (ana) ana.email = '';
  await openAs('0001');
  await openOrder(page, phone, 'ENTR01');
  await button(page, 'Ajuda').click();
  await expect(page.getByText('vou precisar do seu e-mail, tá?!')).toBeVisible();
  await page.getByPlaceholder('digite seu email').fill('ana@exemplo.com');
  await button(page, 'confirmar').click();
  // Confirming the address goes straight on to the help that was asked for, without a second click
  // on 'Ajuda'.
  await expect.poll(() => routeOnShow(page)).toBe('meuPedidoAjuda');
});

test('an order that was cancelled for want of everything says so once on a phone', async ({ page, phone, openAs }) => {
  const notice = page.getByText('Poxa! Seu pedido foi cancelado!');
  await openAs('0001');
  await openOrder(page, phone, 'CANC03');
  await expect(notice).toBeVisible();
  await pressBack(page);
  await expect(notice).toBeHidden();
  // A reload clears what the app holds in memory, so the notice can stay away only if its having
  // been seen was stored beyond that.
  await page.reload();
  await openOrder(page, phone, 'CANC03');
  // The status is awaited first: before the order has loaded, a hidden notice would prove nothing.
  await expect(page.getByText('Pedido Cancelado', { exact: true })).toBeVisible();
  await page.waitForTimeout(500);
  await expect(notice).toBeHidden();
});
