import type { Page } from '@playwright/test';
import type { StoredCampaign } from '../sandbox/data/campaigns.ts';
import { idOf } from '../sandbox/server/ids.ts';
import type { Sandbox } from '../sandbox/server/index.ts';
import { button, dialog, expect, expectHome, leaveAndReturn, orderPush, recorded, test } from './app.ts';
import { pressBack } from './backKey.ts';

const [GIL, HUGO, IARA, JOEL, LIA, LEO, RUI] = ['0007', '0008', '0009', '0010', '0011', '0012', '0017'] as const;
const [SURVEY, NPS] = [idOf('f4', 1), idOf('f4', 2)];
const ANSWERS = '/engagement/respostas';
const NEXT = '/engagement/campanhas/usuario/*/municipio/*/next';

const answers = (sandbox: Sandbox) =>
  sandbox.log.list({ path: ANSWERS }).map(({ body }) => (body as { respostas: unknown }).respostas);
const score = (page: Page, value: number) => page.getByRole('radio', { name: String(value), exact: true });

/** Starts the app again, and waits until it knows whether there is something to ask. */
async function restart(page: Page, sandbox: Sandbox) {
  sandbox.log.clear();
  await page.reload();
  await expectHome(page);
  await expect.poll(() => sandbox.log.list({ path: NEXT }).length).toBe(1);
  await page.waitForTimeout(700);
}

test('a thumb is answered with thanks, once its motive is long enough, and not asked for again', async ({
  page,
  sandbox,
  openAs,
}) => {
  test.slow();
  await openAs(LIA);
  await button(page, 'Não gostei').click();
  const motive = page.getByPlaceholder('Conte pra gente');
  await motive.click();
  await motive.fill('oi');
  await button(page, 'enviar').click();
  await expect(page.getByText('Escreva pelo menos 5 caracteres')).toBeVisible();
  await button(page, 'enviar').click();
  await motive.fill('Demora para abrir');
  await button(page, 'enviar').click();
  await expect(page.getByText('pelo seu feedback!')).toBeVisible();
  await expect(dialog(page)).toBeHidden();
  expect(answers(sandbox)).toEqual([
    { like: false, feedbackLike: '', feedbackDislike: 'oi' },
    { like: false, feedbackLike: '', feedbackDislike: 'Demora para abrir' },
  ]);
  await restart(page, sandbox);
  await expect(dialog(page)).toBeHidden();
});

test('a press on its text leaves the question for good, the back key until the next start', async ({
  page,
  sandbox,
  openAs,
}) => {
  test.slow();
  await openAs(LIA);
  await button(page, 'Não gostei').click();
  await pressBack(page);
  await expect(dialog(page)).toBeHidden();
  expect(answers(sandbox)).toEqual([]);

  await restart(page, sandbox);
  sandbox.rules.add({ path: ANSWERS, held: true });
  await page.getByText('O que achou da nova lista de carrinhos?').dblclick();
  sandbox.rules.release();
  await expect(dialog(page)).toBeHidden();
  expect(answers(sandbox)).toEqual([{ like: null, feedbackLike: null, feedbackDislike: null }]);
  await restart(page, sandbox);
  await expect(dialog(page)).toBeHidden();
});

test('a question that must be answered is left with the back key alone', async ({ page, sandbox, openAs }) => {
  await openAs(LEO);
  const question = page.getByText('Como foi conversar com a loja pelo chat?');
  await question.click();
  await page.mouse.click(195, 100);
  await page.waitForTimeout(300);
  await expect(question).toBeVisible();
  expect(answers(sandbox)).toEqual([]);
  await pressBack(page);
  await expect(question).toBeHidden();
});

test('a score is asked for again after it was put off, and no more once it is given', async ({
  page,
  sandbox,
  openAs,
}) => {
  test.slow();
  await openAs(JOEL);
  await expect(button(page, 'responder')).toBeDisabled();
  await pressBack(page);
  await expect(dialog(page)).toBeHidden();
  expect(answers(sandbox)).toEqual([]);

  await restart(page, sandbox);
  sandbox.rules.add({ path: ANSWERS, body: { r: false, errors: ['Pesquisa em pausa', 'Volte depois'] } });
  await score(page, 0).click();
  await button(page, 'responder').click();
  await expect(page.getByText('Pesquisa em pausa-Volte depois')).toBeVisible();

  await restart(page, sandbox);
  await score(page, 3).click();
  await score(page, 10).click();
  await page.getByPlaceholder('Como podemos melhorar?').fill('Chega rápido');
  await button(page, 'responder').dblclick();
  await expect(dialog(page)).toBeHidden();
  expect(answers(sandbox)).toEqual([{ escala: 10, motivo: 'Chega rápido' }]);
  await restart(page, sandbox);
  await expect(dialog(page)).toBeHidden();
});

test('a survey goes on where it was left, and its answers are its own although another question came', async ({
  page,
  phone,
  sandbox,
  openAs,
}) => {
  test.slow();
  await openAs(IARA);
  await button(page, 'responder agora').click();
  await page.getByRole('radio', { name: 'Almoço' }).click();
  await button(page, 'próxima').click();
  await page.getByText('Lactose').click();
  await page.getByText('Nenhum').click();
  await expect(page.getByRole('checkbox', { name: 'Lactose' })).not.toBeChecked();
  sandbox.rules.add({ path: ANSWERS, body: { r: false } });
  await button(page, 'próxima').click();
  await expect(page.getByText('Ocorreu um erro na sua solicitação.')).toBeVisible();
  sandbox.rules.add({ path: ANSWERS, status: 500 });
  await button(page, 'próxima').click();
  await expect(
    page.getByText('Um erro inesperado ocorreu. Por favor, tente novamente mais tarde.', { exact: true }),
  ).toBeVisible();
  await button(page, 'próxima').click();
  await expect(page.getByPlaceholder('Nome do estabelecimento')).toBeVisible();

  await restart(page, sandbox);
  await page.getByPlaceholder('Nome do estabelecimento').fill('Sebo da Lia');
  const { serverOnly: _, ...nps } = sandbox.db.campaigns.get(NPS) as StoredCampaign;
  sandbox.rules.add({ path: NEXT, body: { r: true, data: nps } });
  await leaveAndReturn(phone);
  await button(page, 'fechar').click();
  await button(page, 'próxima').click();
  await button(page, 'dd/mm/aaaa').click();
  await page.getByRole('button', { name: /^1 de / }).click();
  await button(page, 'Fechar').click();
  await button(page, 'próxima').click();
  // The page before has such a button too, and stays until its answer has been sent.
  await expect(page.getByPlaceholder('Ex.: 3')).toBeVisible();
  await button(page, 'voltar').click();
  await button(page, 'próxima').click();
  await page.getByPlaceholder('Ex.: 3').fill('2');
  await button(page, 'enviar respostas').click();
  await expect(page.getByText('Obrigado por responder!')).toBeVisible();
  const sent = sandbox.log.list({ path: ANSWERS }).map(({ body }) => body);
  expect(sent).toHaveLength(4);
  for (const answer of sent) expect(answer).toMatchObject({ campanhaId: SURVEY, campanhaTipo: 'SURVEY' });
  await expect(page.getByText('Obrigado por responder!')).toBeHidden();

  await restart(page, sandbox);
  await expect(button(page, 'responder agora')).toBeHidden();
});

test('a feature is asked about on the home, and whoever closes the question has ignored it', async ({
  page,
  sandbox,
  openAs,
}) => {
  await openAs(HUGO);
  await expect(page.getByText('(5) Muito fácil')).toBeVisible();
  // A dialog on its way out takes no second press.
  await button(page, 'Fechar').dblclick();
  await expect(dialog(page)).toBeHidden();
  const hints = () => sandbox.log.list({ method: 'PUT', path: '/usuarios/hints' }).map(({ body }) => body);
  await expect.poll(hints).toEqual([{ progressCardCsatIgnoredAt: true }]);
});

test("a market asks about its page at the page's end", async ({ page, sandbox, openAs }) => {
  await openAs(RUI);
  await page.getByRole('button', { name: 'Mercado Maré Cheia 60-80' }).click();
  await expect(button(page, 'Compartilhar')).toBeVisible();
  await page.mouse.move(195, 600);
  await expect(async () => {
    await page.mouse.wheel(0, 3000);
    await expect(score(page, 7)).toBeVisible({ timeout: 300 });
  }).toPass();
  await score(page, 7).click();
  await button(page, 'confirmar').click();
  await button(page, 'entendi').click();
  await expect(dialog(page)).toBeHidden();
  const [answer] = sandbox.log.list({ path: '/api/metric/feature-feedback' });
  expect(answer?.body).toEqual({ feedbackRate: 7, metricName: 'UNIQUE_BASE_LAYOUT_A', type: 'CES' });
});

test("an order's two questions come one after the other", async ({ page, phone, sandbox, openAs }) => {
  await openAs('0001');
  await expectHome(page);
  await phone('push.open', orderPush('METR01'));
  const market = page.getByText('Conta pra gente: o que você achou de realizar esse pedido no nosso App?');
  await expect(button(page, 'confirmar')).toBeVisible();
  await expect(market).toBeHidden();
  await pressBack(page);
  await expect(market).toBeVisible();
  await score(page, 6).click();
  await button(page, 'confirmar').click();
  await expect(page.getByText('Prontinho! 😉')).toBeVisible();
  const [answer] = sandbox.log.list({ path: '/api/metric/feature-feedback' });
  expect(answer?.body).toMatchObject({ metricName: 'MARKET', customFields: { orderCode: 'METR01' } });
});

test('one star leads to the store as five do', async ({ page, sandbox, openAs }) => {
  await openAs(GIL);
  await button(page, 'pode ser melhorado').click();
  await expect(button(page, 'avaliar agora')).toBeDisabled();
  await button(page, '1 estrela').click();
  await button(page, 'avaliar agora').click();
  await expect(dialog(page)).toBeHidden();
  expect(await recorded(page, 'opened')).toHaveLength(1);
  await expect
    .poll(() => sandbox.log.list({ method: 'PUT', path: '/usuarios/hints' }).map(({ body }) => body))
    .toEqual([{ wasAppReviewAccepted: true }]);
  expect(sandbox.log.list({ path: '/analytics/app' }).map(({ body }) => body)).toContainEqual({
    event: 'USUARIO_AVALIAR_APP',
    data: { feedback: 'pode ser melhorado', nota: 1 },
  });
});

test('nothing is asked over a notice', async ({ page, sandbox, openAs }) => {
  sandbox.rules.add({ path: '/api/places/app/pagined-tag-categoria', drop: true, times: 0 });
  await openAs(GIL);
  await expect(page.getByText('Hmmm...')).toBeVisible();
  await page.waitForTimeout(2000);
  await expect(button(page, 'sim, estou gostando')).toBeHidden();
  await button(page, 'Fechar').click();
  await expect(button(page, 'sim, estou gostando')).toBeVisible();
});

test('whoever is to be asked everything is asked one thing after the other', async ({ page, sandbox, openAs }) => {
  const joel = sandbox.db.users.find(({ token }) => token === `user-${JOEL}`);
  Object.assign(joel?.hints ?? {}, {
    storeReview: { isVisible: true },
    metric: { description: 'Foi fácil achar o que queria?', metricName: 'SEARCH' },
  });
  await openAs(JOEL);
  const waysOut = new Map([
    ['confirmar', 'Fechar'],
    ['sim, estou gostando', 'Fechar'],
    ['responder', 'fechar'],
  ]);
  while (waysOut.size > 0) {
    await expect(dialog(page)).toHaveCount(1);
    for (const [name, wayOut] of waysOut) {
      if (!(await button(page, name).isVisible())) continue;
      waysOut.delete(name);
      await button(page, wayOut).click();
      // The next question may follow at once.
      await expect(button(page, name)).toBeHidden();
    }
  }
  await page.waitForTimeout(1000);
  await expect(dialog(page)).toBeHidden();
});
