/*
 * Checks the list of orders and what can be done with an order: cancel, confirm receipt, repeat,
 * remove, pay and read its chat. A test signs in as a sandbox user, goes to the 'Pedidos' tab,
 * opens a row and compares the screen with the sandbox's log and records; the payment test reaches
 * its orders by push instead. Some tests shift the page's Date.now, because what the app allows
 * must not hang on a phone's wrong clock. Rules that hold a request or lose its reply have to be
 * added before the click that sends it.
 */
import type { Page } from '@playwright/test';
import type { Sandbox } from '../sandbox/server/index.ts';
import { dialog, expect, leaveAndReturn, recorded, test } from './app.ts';
import { pressBack } from './backKey.ts';
import { routeOnShow } from './store.ts';

const MINUTE = 60_000;
const ORDERS = '/pedidos/usuario/*/minimal/pagined';

const yes = (page: Page) => dialog(page).getByRole('button', { name: 'sim' });
/**
 * exact keeps longer texts that merely contain these words from matching.
 */
const cancel = (page: Page) => page.getByText('Cancelar o pedido', { exact: true });
const tab = (page: Page) => page.getByRole('tab', { name: 'Pedidos' });
/**
 * A role's name matches by substring, so the code alone finds the row whatever else its label
 * says.
 */
const row = (page: Page, codigo: string) => page.getByRole('button', { name: codigo });

/**
 * Throws with the code in its message instead of giving undefined. Tests write to the record it
 * returns to change what the server answers.
 */
function orderOf(sandbox: Sandbox, codigo: string) {
  const order = sandbox.db.orders.find((one) => one.codigo === codigo);
  if (!order) throw new Error(`No order has the code ${codigo}`);
  return order;
}

/** For a phone that is two hours fast. */
const setClockAhead = (page: Page) =>
  page.addInitScript((ahead) => {
    // An init script runs before the page's own scripts, so this must be called before openAs. The
    // original function is kept in now, as calling Date.now inside the replacement would never
    // end. The shift is 120 × 60,000 = 7,200,000 ms; new Date() without arguments is not shifted.
    const now = Date.now;
    Date.now = () => now() + ahead;
  }, 120 * MINUTE);

/** Scrolls on until the row is there. */
async function openOrder(page: Page, codigo: string) {
  await expect(page.getByText('AGUA01')).toBeVisible();
  // The wheel acts on what lies under the mouse, so the mouse is moved over the list first.
  await page.mouse.move(190, 400);
  // Goes down 400 pixels at a time with a pause for rows to appear. The loop has no limit of its
  // own: a code that is not in the list ends in the test's timeout.
  while (!(await row(page, codigo).isVisible())) {
    await page.mouse.wheel(0, 400);
    await page.waitForTimeout(100);
  }
  await row(page, codigo).click();
  await expect.poll(() => routeOnShow(page)).toBe('meuPedido');
}

test('a phone whose clock is fast cancels no order early', async ({ page, openAs }) => {
  await setClockAhead(page);
  await openAs('0001');
  await tab(page).click();
  await openOrder(page, 'AGUA01');
  await cancel(page).click();
  // This dialog explains instead of asking, as the next test leaves it with 'entendi'. Judged by a
  // clock two hours fast, the ten minutes would seem long over and the confirmation with 'sim'
  // would come.
  await expect(dialog(page)).toContainText('Posso cancelar o pedido?');
});

test('an order can be cancelled as soon as the place has had its ten minutes', async ({ page, sandbox, openAs }) => {
  sandbox.rules.add({ path: '/pedidos/usuario/cancelar', held: true });
  // A later answer would tell the app the true time.
  const lastAnswer = page.waitForResponse(/check-in/);
  await openAs('0001');
  // The promise was made before openAs because a response that has already come is not reported
  // later. Awaiting it here puts the check-in before the shift of the clock.
  await lastAnswer;
  await tab(page).click();
  await openOrder(page, 'AGUA01');
  await cancel(page).click();
  await expect(dialog(page)).toContainText('Posso cancelar o pedido?');
  await dialog(page).getByText('entendi').click();
  expect(sandbox.log.list({ path: '/pedidos/usuario/codigo/AGUA01' })).toHaveLength(1);
  // The page is already loaded, so the clock is moved inside it. Seven minutes, added to the age
  // that the order already has, take it past the ten.
  await page.evaluate((later) => {
    const now = Date.now;
    Date.now = () => now() + later;
  }, 7 * MINUTE);
  // The entry becomes fully opaque without a click or a reload: the log still shows a single
  // reading of the order.
  await expect(cancel(page)).toHaveCSS('opacity', '1');
  expect(sandbox.log.list({ path: '/pedidos/usuario/codigo/AGUA01' })).toHaveLength(1);
  await cancel(page).click();
  // The cancellation is held, so the second click of the double click falls while the first
  // request is under way. One logged request at the end proves that it sent nothing.
  await yes(page).dblclick();
  sandbox.rules.release();
  await expect(page.getByText('Motivo: você cancelou este pedido')).toBeVisible();
  await expect(dialog(page)).toBeHidden();
  expect(sandbox.log.list({ path: '/pedidos/usuario/cancelar' })).toHaveLength(1);
  // Going back checks that the row in the list has taken over the cancellation from the order's
  // screen.
  await pressBack(page);
  await expect(row(page, 'AGUA01').getByAltText('Pedido Cancelado')).toBeVisible();
});

test('an order that the place took up first is not cancelled, and shows how it stands', async ({
  page,
  sandbox,
  openAs,
}) => {
  await openAs('0001');
  await tab(page).click();
  await openOrder(page, 'AGUA02');
  await cancel(page).click();
  // The place approves the order while the confirmation is already open, so 'sim' is clicked on a
  // status that no longer holds.
  orderOf(sandbox, 'AGUA02').status = 'APROVADO';
  await yes(page).click();
  await expect(dialog(page)).toContainText('O estabelecimento já aprovou o seu pedido');
  await expect(page.getByText('Aprovado', { exact: true })).toBeVisible();
});

test('an answer about an order counts although its reply is lost', async ({ page, sandbox, openAs }) => {
  // Eleven minutes is one more than the place's ten, so cancelling is open from the start and no
  // clock has to be moved.
  orderOf(sandbox, 'AGUA01').createdAt = new Date(Date.now() - 11 * MINUTE).toISOString();
  await openAs('0001');
  await tab(page).click();
  await openOrder(page, 'AGUA01');
  // The server carries out the cancellation but its reply is lost. The order must show as
  // cancelled all the same, with no dialog left open.
  sandbox.rules.add({ path: '/pedidos/usuario/cancelar', drop: 'done' });
  await cancel(page).click();
  await yes(page).click();
  await expect(page.getByText('Motivo: você cancelou este pedido')).toBeVisible();
  await expect(dialog(page)).toBeHidden();
  await pressBack(page);

  await openOrder(page, 'CAMI01');
  sandbox.rules.add({ path: '/pedidos/usuario/entregar', drop: 'done' });
  await page.getByText('Recebi o pedido', { exact: true }).click();
  await yes(page).click();
  await expect(page.getByText('Recebimento do pedido confirmado')).toBeVisible();
  await expect(dialog(page)).toBeHidden();
});

test('an order is received once the refused try has loaded it again', async ({ page, sandbox, openAs }) => {
  await openAs('0001');
  await tab(page).click();
  await openOrder(page, 'CAMI01');
  // A newer updatedAt sets the stored order apart from the one the app loaded, and the first
  // confirmation is refused. The second succeeds though the person reloaded nothing, so the
  // refused try must have fetched the order again.
  orderOf(sandbox, 'CAMI01').updatedAt = new Date().toISOString();
  const confirm = async () => {
    await page.getByText('Recebi o pedido', { exact: true }).click();
    await yes(page).click();
  };
  await confirm();
  await expect(dialog(page)).toContainText('Um erro inesperado ocorreu. Por favor, tente novamente mais tarde.');
  await dialog(page).getByRole('button', { name: 'Fechar' }).click();
  await confirm();
  await expect(page.getByText('Recebimento do pedido confirmado')).toBeVisible();
});

test('an order is repeated, and what has another price by now is told', async ({ page, sandbox, openAs }) => {
  const { _id, produtos } = orderOf(sandbox, 'ENTR05');
  await openAs('0001');
  await tab(page).click();
  await openOrder(page, 'ENTR05');
  const repeat = () => page.getByText('Repetir o pedido').click();
  await repeat();
  await expect.poll(() => routeOnShow(page)).toBe('carrinhoLista');
  await expect(page.getByRole('button', { name: 'finalizar o pedido' })).toBeVisible();
  await expect(page.getByText('Produtos com preço atualizado')).toBeHidden();
  // One request so far, and it carries nothing but the order's id.
  expect(sandbox.log.list({ path: '/carrinhos/repetir-pedido' }).map(({ body }) => body)).toEqual([{ pedidoId: _id }]);
  await pressBack(page);

  const product = sandbox.db.products.get(produtos[0]!.produtoId)!;
  // The price rises by 3 between two identical clicks, so the notice that was hidden the first
  // time must come now.
  product.preco += 3;
  await repeat();
  await expect(page.getByText('Produtos com preço atualizado')).toBeVisible();
  await page.getByRole('button', { name: 'voltar para o carrinho' }).click();
  await expect.poll(() => routeOnShow(page)).toBe('carrinhoLista');
  await expect(page.getByText('Produtos com preço atualizado')).toBeHidden();
});

test('an order that is removed leaves the list', async ({ page, sandbox, openAs }) => {
  await openAs('0013');
  await tab(page).click();
  await row(page, 'UM1301').click();
  await page.getByText('Remover pedido').click();
  await yes(page).click();
  await expect(page.getByText('Seus pedidos aparecerão aqui')).toBeVisible();
  // orderOf throws on a missing order, so this also shows that the removed order has left the
  // person's list but not the sandbox's data.
  const { _id } = orderOf(sandbox, 'UM1301');
  expect(sandbox.log.list({ path: `/pedidos/usuario/${_id}/usuario-remover-pedido` })).toHaveLength(1);
});

test('fifty orders scroll without a gap, also after the app was away', async ({ page, sandbox, openAs, phone }) => {
  // All orders of the user who owns AGUA01, newest first. ISO times sort as text just as they do
  // by time, so all.at(-1) is the oldest.
  const all = sandbox.db.orders
    .all()
    .filter(({ usuarioId }) => usuarioId === orderOf(sandbox, 'AGUA01').usuarioId)
    .sort((one, other) => other.createdAt.localeCompare(one.createdAt));
  /** What can be read of the list from its top to its end. */
  const read = async () => {
    // Codes are gathered in a set while scrolling, so it does not matter how many rows are in the
    // page at once or how often one is seen.
    const seen = new Set<string>();
    await page.mouse.move(190, 400);
    // Goes far enough up to reach the top from anywhere; AGUA01 in view confirms it before the
    // reading starts.
    await page.mouse.wheel(0, -20_000);
    await expect(page.getByText('AGUA01')).toBeInViewport();
    // Ends after five rounds in a row without a new code. One new code sets still back to 0, so a
    // page that loads slowly does not end the reading at once.
    for (let still = 0; still < 5; ) {
      const before = seen.size;
      // Four capitals and two digits match a bare code such as AGUA01 and leave all other texts of
      // a row out.
      for (const code of await page.getByText(/^[A-Z]{4}\d\d$/).allTextContents()) seen.add(code);
      still = seen.size === before ? still + 1 : 0;
      await page.mouse.wheel(0, 400);
      await page.waitForTimeout(150);
    }
    return [...seen].sort();
  };
  // Orders whose payment is pending are not expected in the list. The rest is sorted by code
  // because read sorts its result the same way.
  const codes = all
    .filter(({ status }) => status !== 'PAGAMENTO_PENDENTE')
    .map(({ codigo }) => codigo)
    .sort();

  await openAs('0001');
  await tab(page).click();
  await expect(page.getByText('AGUA01')).toBeVisible();
  expect(await read()).toEqual(codes);
  // Scrolling asks for later offsets, so requests with offset 0 count how often the list was
  // loaded from its start.
  const firstPages = () => sandbox.log.list({ path: ORDERS }).filter(({ query }) => query.offset === '0').length;
  expect(firstPages()).toBe(1);
  const oldest = row(page, all.at(-1)!.codigo);
  await expect(oldest).toBeInViewport();
  // The oldest order changes on the server before the app goes away. On return its row must show
  // the new status while still in view, so the list is fresh and has kept its place, at the cost
  // of one more first page.
  all.at(-1)!.status = 'CANCELADO';
  await leaveAndReturn(phone);
  await expect(oldest.getByAltText('Pedido Cancelado')).toBeInViewport();
  expect(firstPages()).toBe(2);
  expect(await read()).toEqual(codes);
});

test('the mark of unread messages stays in the list until the chat was read', async ({ page, sandbox, openAs }) => {
  const unread = row(page, 'APRO02').getByLabel(/Mensagens não lidas/);
  await openAs('0001');
  await tab(page).click();
  await openOrder(page, 'APRO02');
  const chat = page.getByRole('button', { name: /^Chat, \d+ mensagens novas/ });
  await expect(chat).toBeVisible();
  await pressBack(page);
  await expect(unread).toBeVisible();

  // The list stands where it was left.
  await row(page, 'APRO02').click();
  await chat.click();
  // This is the sandbox's own list, and each poll reads its last message anew. Going back has to
  // wait for LIDA, or the mark could rightly still be there.
  const messages = sandbox.db.chats.find(({ pedidoCodigo }) => pedidoCodigo === 'APRO02')?.mensagens;
  await expect.poll(() => messages?.at(-1)?.status).toBe('LIDA');
  // The first step leaves the chat for the order, the second the order for the list.
  await pressBack(page);
  await pressBack(page);
  await expect(row(page, 'APRO02')).toBeVisible();
  await expect(unread).toBeHidden();
});

test('an order is paid the way it was placed, whatever the clock of the phone says', async ({
  page,
  sandbox,
  openAs,
  phone,
}) => {
  await setClockAhead(page);
  await openAs('0001');
  await tab(page).click();
  // Every order is reached by a push with its address, so pay works from whatever screen the
  // payment before it left behind.
  const pay = async (codigo: string) => {
    const launchURL = `tarvodelivery://${orderOf(sandbox, codigo).usuarioId}/pedido/${codigo}`;
    await phone('push.open', { launchURL, additionalData: {} });
    await expect(page.getByText(`Pedido #${codigo}`)).toBeVisible();
    await page.getByText('Realizar o pagamento').click();
  };
  await pay('PIXP01');
  await expect(page.getByText('Valor: R$ 59,64')).toBeVisible();
  await page.getByRole('button', { name: 'Fechar' }).click();

  const { linkPagamento } = orderOf(sandbox, 'LINK01');
  // With such addresses refused, the app has to try something else: the last address it opened is
  // a page under /pages/loja.
  await phone('opener.refuse', 'amedigital');
  await pay('AMEL01');
  await expect.poll(async () => (await recorded(page, 'opened')).at(-1)).toContain('/pages/loja');
  await phone('opener.refuse', 'http');
  await pay('LINK01');
  await expect(dialog(page)).toContainText('Não foi possível realizar o pagamento, tente novamente em instantes');
  // Refused addresses are recorded as well, so the link shows up here although opening it failed
  // and the dialog says so.
  expect((await recorded(page, 'opened')).at(-1)).toContain(linkPagamento);
});

test('the address of the last order leads to the list when none is under way', async ({
  page,
  sandbox,
  openAs,
  phone,
}) => {
  await openAs('0013');
  await tab(page).click();
  await expect(row(page, 'UM1301')).toBeVisible();
  // Holds the answer so that the screen 'Meus Pedidos' is sure to be seen before the app moves on
  // from it.
  sandbox.rules.add({ path: '/pedidos/last-order-ongoing', held: true });
  await phone('links.openURL', 'tarvodelivery://pedidos/ultimo-pedido');
  await expect(page.getByText('Meus Pedidos')).toBeVisible();
  sandbox.rules.release();
  await expect(page.getByText('Meus Pedidos')).toBeHidden();
  await expect(row(page, 'UM1301')).toBeVisible();
  // One step back from the list leads to placeLista, so the screen that waited for the answer has
  // left nothing behind to step through.
  await pressBack(page);
  await expect.poll(() => routeOnShow(page)).toBe('placeLista');
});
