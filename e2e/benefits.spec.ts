import type { Page } from '@playwright/test';
import { expect, type Phone, test } from './app.ts';
import { button, dialog } from './checkout.ts';

async function open(page: Page, phone: Phone, navigator: string, screen: string) {
  await expect(page.getByRole('heading', { name: 'estabelecimentos' })).toBeVisible();
  await phone('screens.open', navigator, { screen });
}

/** The list on show, to its end as it is now. */
const scrollToEnd = (page: Page, text: string) =>
  page
    .getByText(text)
    .last()
    .evaluate((element) => {
      for (let area = element.parentElement; area; area = area.parentElement) {
        if (area.scrollHeight > area.clientHeight && getComputedStyle(area).overflowY === 'auto') {
          area.scrollTop = area.scrollHeight;
        }
      }
    });

test('the cashback statement is read to its last entry, though a page did not come at first', async ({
  page,
  phone,
  sandbox,
  openAs,
}) => {
  await openAs('0001');
  sandbox.rules.add({ path: '/cashback/get-cashback-saldo-agendado', status: 500 });
  await open(page, phone, 'ModalStackCashback', 'cashback');
  await button(page, 'recarregar').click();
  await expect(page.getByText('Cashback pendente: R$ 12,50')).toBeVisible();

  const path = '/cashback/get-cashback-extrato';
  sandbox.rules.add({ path, status: 500 });
  const pages = () => sandbox.log.list({ path }).filter(({ query }) => query.offset === '30').length;
  await scrollToEnd(page, 'Cashback de');
  await button(page, 'recarregar').click();
  await expect.poll(pages).toBe(2);
  await expect(button(page, 'recarregar')).toBeHidden();
  await scrollToEnd(page, 'Cashback de');
  await page.waitForTimeout(300);
  expect(pages()).toBe(2);

  await page.getByText('Cashback de').last().click();
  await expect(page.getByText('Código do pedido')).toBeVisible();
  await expect(page.getByText('CB7300')).toBeVisible();
  await expect(page.getByText('ganho', { exact: true })).toBeVisible();
});

test('fidelity cards are listed, explained, and lead to their place', async ({ page, phone, sandbox, openAs }) => {
  await openAs('0001');
  const lists = '/fidelity-cards/users/*';
  sandbox.rules.add({ path: lists, status: 500, times: 3 });
  await open(page, phone, 'subRootNavigatior', 'fidelityCardList');
  await expect(page.getByText('Seus cartões ficarão aqui')).toBeHidden();
  await button(page, 'recarregar').first().click();
  await expect(page.getByText('Completos')).toBeVisible();
  await expect(page.getByText('Em progresso')).toBeAttached();
  await expect
    .poll(async () => {
      await scrollToEnd(page, 'vezes e ganhe');
      return sandbox.log.list({}).filter(({ query }) => query.lastId).length;
    })
    .toBe(1);

  await page.getByText('ver tutorial novamente').first().click();
  await expect(dialog(page).getByText('Novidade pra você')).toBeVisible();
  await button(page, 'fechar').click();
  await expect(dialog(page)).toBeHidden();

  sandbox.rules.add({ path: '/fidelity-cards/regulation', body: { url: '' } });
  await button(page, 'regulamento completo').first().click();
  await expect(dialog(page).getByText('Um erro inesperado ocorreu.')).toBeVisible();
  await button(page, 'entendi').click();
  await expect(dialog(page)).toBeHidden();
  await button(page, 'regulamento completo').first().click();
  await expect(page.frameLocator('iframe[title=Regulamento]').getByText('Como juntar')).toBeVisible();
  await dialog(page).getByRole('button', { name: 'Fechar' }).click();
  await expect(dialog(page)).toBeHidden();

  await button(page, 'Detalhes do cartão de Quintal do Hambúrguer').click();
  await button(page, 'comprar agora').click();
  await expect(page.getByText('Quintal do Hambúrguer').last()).toBeVisible();
});
