/*
 * Drives the order screen in a browser to check how a person gets help with an order: by chat, by
 * call or by a ticket to the staff. Each test signs in with openAs, reaches its order through a
 * push, clicks as a person would, and compares the screen with what the sandbox server logged or
 * stored. The server is steered by rules, which fail a request or hold it until release, and by
 * direct changes to the sandbox's records. A rule or change has to be in place before the click or
 * push whose request it is meant for.
 */
import type { Page } from '@playwright/test';
import type { StoredChat } from '../sandbox/data/chats.ts';
import type { Sandbox } from '../sandbox/server/index.ts';
import { button, dialog, expect, expectHome, orderPush, type Phone, recorded, test } from './app.ts';
import { routeOnShow } from './store.ts';

/** Opens the order as a tap on a push about it does. */
async function openOrder(page: Page, phone: Phone, codigo: string, additionalData = {}) {
  // Waiting for home means that the push meets an app that is already up. Nothing here waits for
  // the order itself; the caller's next locator has to do that.
  await expectHome(page);
  await phone('push.open', orderPush(codigo, additionalData));
}

/**
 * Gives the bodies of the reported calls as the log lists them. Comparing the whole list with
 * toEqual also proves that no further call was reported.
 */
const calls = ({ log }: Sandbox) => log.list({ path: '/analytics/ligar-para-place/*' }).map(({ body }) => body);
/**
 * Keeps only tel: addresses out of everything the app asked to open, so other links do not disturb
 * the count.
 */
const dialled = async (page: Page) =>
  (await recorded(page, 'opened')).filter((address) => String(address).startsWith('tel:'));

test('the first contact about an order asks for its reason, which then opens a chat and goes with calls', async ({
  page,
  sandbox,
  phone,
  openAs,
}) => {
  // The expected number, name and ids are read from the sandbox's own records, so they follow the
  // data instead of being written out.
  const order = sandbox.db.orders.find(({ codigo }) => codigo === 'APRO01');
  const place = sandbox.db.places.get(order?.placeId ?? '');
  await openAs('0001');
  await openOrder(page, phone, 'APRO01');
  await button(page, 'Chat').click();
  await expect(button(page, 'continuar')).toBeDisabled();
  await page.getByRole('radio', { name: 'Pedido atrasado' }).click();
  // Closing throws the choice away: 'Pedido atrasado' was picked for the chat, yet 'continuar' is
  // disabled again when the question returns for the call.
  await button(page, 'Fechar').click();
  await button(page, 'Telefone').click();
  await expect(button(page, 'continuar')).toBeDisabled();
  await page.getByRole('radio', { name: 'Alterar itens do pedido' }).click();
  // Picking a reason must not dial yet; only 'continuar' does.
  expect(await dialled(page)).toEqual([]);
  await button(page, 'continuar').click();
  await expect.poll(() => dialled(page)).toEqual([`tel:${place?.celular}`]);
  // The reason is reported in other words than the radio shows: 'Alterar itens do pedido' arrives
  // as 'Quero alterar meu pedido'.
  await expect.poll(() => calls(sandbox)).toEqual([{ screen: 'pedido', motivo: 'Quero alterar meu pedido' }]);

  // The first try to start the chat fails and is acknowledged with 'entendi'. The second click
  // gets through, and neither click asks for the reason again.
  sandbox.rules.add({ path: '/chat/start-chat', status: 500, body: {} });
  await button(page, 'Chat').click();
  await button(page, 'entendi').click();
  await button(page, 'Chat').click();
  await expect.poll(() => routeOnShow(page)).toBe('chat');
  // The greeting joins the place's name with the reason given for the call, so that reason has
  // outlived both the call and the failed try.
  await expect(page.getByText(`Olá ${place?.nomeExibicao}, quero alterar meu pedido. 😁`)).toBeVisible();
  // Only the last report is compared, so this holds whether or not the failed try sent one too.
  expect(sandbox.log.list({ path: '/analytics/chat-pedido/*' }).at(-1)?.body).toEqual({
    screen: 'pedido',
    motivo: 'Quero alterar meu pedido',
    municipioId: place?.municipioId,
    placeId: place?._id,
  });
});

test('whoever has left while a chat was being started greets nobody on the way back', async ({
  page,
  sandbox,
  phone,
  openAs,
}) => {
  await openAs('0001');
  await openOrder(page, phone, 'APRO01');
  // The start of the chat stays unanswered until release, which leaves time to go away through the
  // 'Início' tab.
  sandbox.rules.add({ path: '/chat/start-chat', held: true });
  await button(page, 'Chat').click();
  await page.getByRole('radio', { name: 'Pedido atrasado' }).click();
  await button(page, 'continuar').click();
  // The request must have reached the server before the tab changes; otherwise the person could
  // leave before a chat was being started at all.
  await expect.poll(() => sandbox.log.list({ path: '/chat/start-chat' })).toHaveLength(1);
  await page.getByRole('tab', { name: 'Início' }).click();
  const checks = () => sandbox.log.list({ path: '/chat/*/*/verify-chat-open' }).length;
  // The count is taken before the release. A further check of the chat beyond it is the sign to
  // wait for before going back to the order.
  const checksBefore = checks();
  sandbox.rules.release();
  await expect.poll(checks).toBeGreaterThan(checksBefore);
  await page.getByRole('tab', { name: /^Pedidos/ }).click();
  await button(page, 'Chat').click();
  await expect(page.getByPlaceholder('Escreva sua mensagem aqui')).toBeVisible();
  // A greeting would be stored as a message of the chat, so the list must be empty. A chat that
  // was never created fails here too, as undefined does not equal [].
  expect(sandbox.db.chats.find(({ pedidoCodigo }) => pedidoCodigo === 'APRO01')?.mensagens).toEqual([]);
});

test('an open chat shows what is new in it, and opens from a push about a message', async ({
  page,
  sandbox,
  phone,
  openAs,
}) => {
  await openAs('0001');
  // With an open chat no reason is asked for, even if the person calls before the app knows of the chat.
  sandbox.rules.add({ path: '/chat/*/*/verify-chat-open', held: true });
  await openOrder(page, phone, 'APRO02');
  await button(page, 'Telefone').click();
  sandbox.rules.release();
  await expect(button(page, 'Chat, 12 mensagens novas')).toBeVisible();
  // The report names the screen but has no motivo, unlike the first contact in the test above,
  // where the reason had to be chosen.
  await expect.poll(() => calls(sandbox)).toEqual([{ screen: 'pedido' }]);
  // The same order opened without newChatMessage stayed on its own screen; with the flag the push
  // goes on to the chat.
  await phone('push.open', orderPush('APRO02', { newChatMessage: true }));
  await expect.poll(() => routeOnShow(page)).toBe('chat');
});

test('every tap on a push about a message leads to its order, and to the chat that the place may have begun since', async ({
  page,
  sandbox,
  phone,
  openAs,
}) => {
  // If no chat belonged to APRO02, the cast would hide it here, but setting the status below would
  // throw and fail the test.
  const chat = sandbox.db.chats.find(({ pedidoCodigo }) => pedidoCodigo === 'APRO02') as StoredChat;
  const aboutMessage = { newChatMessage: true };
  chat.status = 'ENCERRADO';
  await openAs('0001');
  await openOrder(page, phone, 'APRO02', aboutMessage);
  // Waits for the order screen before the chat is reopened in the sandbox, so the first push is
  // dealt with while the chat is still closed.
  await expect(button(page, 'Chat')).toBeEnabled();
  chat.status = 'ABERTO';
  // The very same push comes again while its order is on show. It must ask about the chat anew:
  // the first time the chat was ENCERRADO and the order stayed, now it is ABERTO and the chat
  // opens.
  await phone('push.open', orderPush('APRO02', aboutMessage));
  await expect.poll(() => routeOnShow(page)).toBe('chat');
  // Playwright refuses to click a locator with several matches; last() takes the final 'Voltar' in
  // the page, which here leads from the chat to the order.
  await button(page, 'Voltar').last().click();
  await expect.poll(() => routeOnShow(page)).toBe('meuPedido');

  // The chat about a delivered order is over.
  for (const _tap of [1, 2]) {
    // openOrder expects home, so each round has to return there first. The second round then
    // proves that an identical push still opens the order.
    await page.getByRole('tab', { name: 'Início' }).click();
    await openOrder(page, phone, 'ENTR01', aboutMessage);
    await expect(page.getByRole('heading', { name: 'ENTR01' })).toBeVisible();
  }
});

test('an order that nobody has looked at yet leads to a call with its reason', async ({
  page,
  sandbox,
  phone,
  openAs,
}) => {
  await openAs('0001');
  await openOrder(page, phone, 'AGUA01');
  await button(page, 'Ligar para o estabelecimento').click();
  await expect(page.getByRole('heading', { name: 'Falar com cantina dona nice' })).toBeVisible();
  // The button that places the call has the same name as the one that led here, hence last(). A
  // locator is looked up anew at each use, so it serves both clicks.
  const call = button(page, 'Ligar para o estabelecimento').last();
  // This button can be clicked without a reason and answers with a message, whereas 'continuar' in
  // the first test is disabled until one is picked.
  await call.click();
  await expect(page.getByText('Por favor, selecione o motivo do contato.')).toBeVisible();
  await page.getByRole('radio', { name: 'O meu pedido veio errado' }).click();
  await call.click();
  await expect.poll(() => routeOnShow(page)).toBe('meuPedido');
  // Exactly one number, +55 and eleven digits. Had the click without a reason dialled as well,
  // there would be two entries.
  expect(await dialled(page)).toEqual([expect.stringMatching(/^tel:\+55\d{11}$/)]);
  expect(calls(sandbox)).toEqual([{ screen: 'MeuPedidoScreen', motivo: 'O meu pedido veio errado' }]);
});

test('a chat that a place does not offer is not asked for', async ({ page, sandbox, phone, openAs }) => {
  // APRO02 has an open chat in the tests above, so it is this flag alone that keeps the chat away.
  // It is set before sign-in, so the app does not see the old value.
  Object.assign(sandbox.db.orders.find(({ codigo }) => codigo === 'APRO02') ?? {}, { hasBriselAccess: false });
  await openAs('0001');
  await openOrder(page, phone, 'APRO02', { newChatMessage: true });
  await button(page, 'Telefone').click();
  await expect(dialog(page)).toBeVisible();
  await expect(button(page, /^Chat/)).toBeHidden();
  // Although the push speaks of a message, no check for a chat may have gone out. The dialog
  // awaited above shows that the call got as far as asking for its reason.
  expect(sandbox.log.list({ path: '/chat/*/*/verify-chat-open' })).toEqual([]);
});

test('a place without a number is not called, and the person hears why', async ({ page, sandbox, phone, openAs }) => {
  await openAs('0001');
  await openOrder(page, phone, 'APRO04');
  await button(page, 'Telefone').click();
  await expect(page.getByText('Este estabelecimento não informou um telefone')).toBeVisible();
  // No reason is asked for a call that cannot be made.
  await expect(dialog(page)).toBeHidden();
  expect(await dialled(page)).toEqual([]);
  expect(calls(sandbox)).toEqual([]);
});

test('a delivered order that was wrong is told to the staff with pictures, and a refusal keeps the form', async ({
  page,
  sandbox,
  phone,
  openAs,
}) => {
  await openAs('0001');
  await openOrder(page, phone, 'ENTR03');
  await button(page, 'Ajuda').click();
  await button(page, 'Meu pedido veio errado').click();
  const send = button(page, 'Enviar');
  await expect(send).toBeDisabled();
  await page.getByRole('radio', { name: 'Item veio errado' }).click();
  const text = page.getByPlaceholder('Descreva aqui o que exatamente chegou errado');
  // The send with '#recusa' in its text is refused, the one without it goes through. Topic and
  // pictures are not entered again in between, so their presence in the second ticket proves that
  // the form was kept.
  await text.fill('Veio suco no lugar do bolo #recusa');
  await button(page, 'adicionar arquivos').click();
  // The wait has to begin before the click that opens the chooser, or the event could be missed.
  // The promise is awaited only after that click.
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'abrir galeria').click();
  await (await chooser).setFiles(['src/assets/favicon.png', 'src/assets/icon.png']);
  await expect(page.getByText('favicon.png')).toBeVisible();
  await send.click();
  await expect(page.getByText('Já recebemos um chamado desse pedido\nAguarde a nossa resposta')).toBeVisible();
  await button(page, 'Fechar').click();
  await text.fill('Veio suco no lugar do bolo');
  await send.click();
  await expect(page.getByText('enviada com sucesso!')).toBeVisible();
  const tickets = sandbox.log.list({ path: '/pedidos/*/help' }).map(({ body }) => body);
  // The refused ticket is logged too, so the accepted one is tickets[1].
  expect(tickets).toHaveLength(2);
  // The pictures travel inside the body as data URLs. Only the prefix is matched, not the
  // contents.
  const file = expect.stringMatching(/^data:image\/[a-z]+;base64,/);
  expect(tickets[1]).toEqual({
    opcao: 'MEU_PEDIDO_VEIO_ERRADO',
    detalhes: 'Veio suco no lugar do bolo',
    subOpcao: 'ITEM_VEIO_ERRADO',
    files: [file, file],
  });
  await button(page, 'Voltar').click();
  await expect.poll(() => routeOnShow(page)).toBe('meuPedido');

  // Whoever does not wait for the answer hears of a refusal too.
  await button(page, 'Ajuda').click();
  await button(page, 'Meu pedido veio errado').click();
  await text.fill('Faltou o suco #recusa');
  // Keeps the answer back until the person has left the form; without the hold, the refusal could
  // arrive while the form still stands.
  sandbox.rules.add({ path: '/pedidos/*/help', held: true });
  await send.click();
  await button(page, 'Voltar').click();
  sandbox.rules.release();
  await expect(page.getByText('Já recebemos um chamado desse pedido\nAguarde a nossa resposta')).toBeVisible();
});

test('help follows the order: a topic leads to a call, and the screen closes once nothing is left to help with', async ({
  page,
  sandbox,
  phone,
  openAs,
}) => {
  await openAs('0001');
  await openOrder(page, phone, 'PROD01');
  await button(page, 'Ajuda').click();
  await button(page, 'Meu pedido está atrasado').click();
  await button(page, 'Ligar para o estabelecimento').click();
  // No reason is asked here, as the topic gives it: 'Meu pedido está atrasado' is reported as
  // 'Pedido atrasado'.
  await expect.poll(() => calls(sandbox)).toEqual([{ screen: 'MeuPedidoAjudaTopicScreen', motivo: 'Pedido atrasado' }]);
  expect(await dialled(page)).toHaveLength(1);
  await button(page, 'Voltar').click();

  const order = sandbox.db.orders.find(({ codigo }) => codigo === 'PROD01');
  // The stored order changes before the push is received, so whatever the app reads because of the
  // push already has the new status.
  Object.assign(order ?? {}, { status: 'A_CAMINHO' });
  await phone('push.receive', orderPush('PROD01'));
  await expect(page.getByText('Meu pedido ainda não foi entregue')).toBeVisible();
  Object.assign(order ?? {}, { status: 'PRONTO' });
  await phone('push.receive', orderPush('PROD01'));
  // Nobody clicks here: the push alone takes the person from the help screen back to the order.
  await expect.poll(() => routeOnShow(page)).toBe('meuPedido');
});

const ratings = ({ log }: Sandbox) => log.list({ path: '/chat/*/feedback' }).map(({ body }) => body);

test('the service in a chat that helped is rated once', async ({ page, sandbox, phone, openAs }) => {
  await openAs('0001');
  await openOrder(page, phone, 'CHAT01');
  await button(page, 'sim, foi resolvido').click();
  await expect(button(page, 'avaliar')).toBeDisabled();
  await dialog(page).getByRole('button', { name: '4 estrelas' }).click();
  // The rule fails the first rating. The request is still logged, so one entry is expected before
  // the second try.
  sandbox.rules.add({ path: '/chat/*/feedback', status: 500, body: {} });
  await button(page, 'avaliar').click();
  await button(page, 'entendi').click();
  expect(ratings(sandbox)).toHaveLength(1);
  sandbox.rules.add({ path: '/chat/*/feedback', held: true });
  await button(page, 'avaliar').click();
  // While the rating is on its way, closing would send another one.
  await button(page, 'Fechar').click();
  sandbox.rules.release();
  await expect(dialog(page)).toBeHidden();
  await expect(page.getByRole('img', { name: 'Nota 4,0 de 5' })).toBeVisible();
  const pedidoId = sandbox.db.orders.find(({ codigo }) => codigo === 'CHAT01')?._id;
  // Two entries: the failed try and the held one. Both carry 4, so the chosen stars survived the
  // failure, and a third entry would mean that 'Fechar' had sent its own.
  expect(ratings(sandbox)).toEqual(Array(2).fill({ feedbackRate: 4, pedidoId }));
});

test('a chat that did not help leads to more help, and can still be rated later', async ({
  page,
  sandbox,
  phone,
  openAs,
}) => {
  await openAs('0001');
  await openOrder(page, phone, 'CHAT01');
  await button(page, 'não, preciso de ajuda').click();
  await page.getByRole('radio', { name: 'Valor cobrado errado' }).click();
  await button(page, 'continuar').click();
  await expect.poll(() => routeOnShow(page)).toBe('meuPedidoAjudaTopic');
  // Saying that the chat did not help sends a rating of 0 without any stars being picked.
  await expect.poll(() => ratings(sandbox)).toEqual([expect.objectContaining({ feedbackRate: 0 })]);
  const [record] = sandbox.log.list({ path: '/analytics/register-external-help-chat/*' });
  expect(record?.body).toEqual({ motivo: 'VALOR_COBRADO_ERRADO' });
  await button(page, 'Voltar').last().click();
  // The 0 does not settle the matter: the order still offers the rating. Closing that dialog
  // unrated sends nothing, so the count stays at one.
  await page.getByRole('button', { name: 'Avaliação do atendimento' }).click();
  await button(page, 'Fechar').click();
  expect(ratings(sandbox)).toHaveLength(1);
});
