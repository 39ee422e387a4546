/*
 * Tries the components by themselves in the app's gallery, where the `gallery` parameter of the
 * address names the one to show. The first test leaves the name empty and looks for script errors
 * and for controls without a name. The others imitate input that is easy to break: the back key,
 * pulling, swiping, a keyboard and a finger slightly off its target. Each opens the gallery itself
 * and needs neither an account nor an order.
 */
import { button, expect, pullToReload, test } from './app.ts';
import { pressBack } from './backKey.ts';

test('every component of the kit draws itself, and what a screen reader hears has a name', async ({ page }) => {
  const errors: Error[] = [];
  // Listening starts before the page loads, so that errors during the first drawing are caught as
  // well.
  page.on('pageerror', (error) => errors.push(error));
  await page.goto('/_app/?gallery=');
  await expect(button(page, 'loaderFinalizingCreditCard')).toBeVisible();

  const controls = await page.locator('#root').ariaSnapshot();
  // Finds the lines of the snapshot where no quoted name follows the role: `- button "Fechar"` is
  // fine, while `- button:` or `- button [disabled]` is reported. Without any such line `match`
  // gives null.
  const nameless = /^\s*- (button|checkbox|radio|tab|textbox)\b(?! ").*$/gm;
  expect(controls.match(nameless)).toBeNull();
  // A screen reader reads a spinner as a whole: its parts need no names.
  const heard = 'img:not([alt]), svg:not([aria-hidden=true], [aria-label])';
  await expect(page.locator(`:is(${heard}):not([role=progressbar] *)`)).toHaveCount(0);
  // A button inside a button is not valid HTML.
  expect(await page.locator('button button').count()).toBe(0);
  expect(errors).toEqual([]);
});

test('the back key closes the window on top', async ({ page }) => {
  await page.goto('/_app/?gallery=dialog');
  await button(page, 'um sobre o outro').click();
  await button(page, 'abrir o segundo').click();
  await expect(page.getByRole('dialog', { name: 'Este fica por cima' })).toBeVisible();
  const closeMarks = button(page, 'Fechar');
  // Two dialogs mean two close marks. Each press may take away just one, so 1 is left and then 0.
  for (const left of [1, 0]) {
    await pressBack(page);
    await expect(closeMarks).toHaveCount(left);
  }

  await page.goto('/_app/?gallery=actionSheet');
  await button(page, 'item do carrinho').click();
  await expect(page.getByRole('dialog')).toBeVisible();
  await pressBack(page);
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test('a list is reloaded by pulling it, or by a button that only a keyboard brings out', async ({ page }) => {
  await page.goto('/_app/?gallery=refreshControl');
  const reload = button(page, 'Atualizar');
  // The name changes from Atualizar to Atualizando during a reload; the pattern finds the button
  // under both.
  const width = async () => (await page.getByRole('button', { name: /^Atualiza/ }).boundingBox())?.width;
  await expect(page.getByText('Atualizada 0 vezes')).toBeVisible();
  // At rest it is one pixel wide instead of hidden, so the keyboard can still reach it.
  expect(await width()).toBe(1);
  await pullToReload(page);
  await expect(button(page, 'Atualizando')).toBeVisible();
  // Measured between the two texts, since the button is this wide only while the list reloads.
  expect(await width()).toBe(40);
  await expect(page.getByText('Atualizada 1 vezes')).toBeVisible();
  expect(await width()).toBe(1);

  // How many stops come before the button is left open: Tab is pressed until it has the focus.
  await expect(async () => {
    await page.keyboard.press('Tab');
    await expect(reload).toBeFocused({ timeout: 100 });
  }).toPass();
  expect(await width()).toBe(40);
  await page.keyboard.press('Enter');
  await expect(page.getByText('Atualizada 2 vezes')).toBeVisible();
});

test('two pages are turned by their header and by swiping, even over a drawing', async ({ page }) => {
  await page.goto('/_app/?gallery=topTabsToggle');
  // Looked up at each use, so it follows the selection from one tab to the other.
  const active = page.getByRole('tab', { selected: true }).first();
  await page.getByRole('tab', { name: 'pagar na entrega' }).click();
  await expect(active).toHaveText('pagar na entrega');

  const drawing = await page.getByTestId('tabs-scroll-view').locator('svg').nth(1).boundingBox();
  const { x, y } = drawing!;
  // The drag begins on the drawing, which must not keep the gesture to itself. It goes 240 pixels
  // to the right and so brings back the page before.
  await page.mouse.move(x + 60, y + 60);
  await page.mouse.down();
  // The steps in between make it a movement; a single jump might not be taken for a swipe.
  await page.mouse.move(x + 300, y + 60, { steps: 5 });
  await page.mouse.up();
  await expect(active).toHaveText('pagar pelo app');
});

test('a dialog keeps its close mark and its last button when the keyboard takes room', async ({ page }) => {
  await page.goto('/_app/?gallery=dialog');
  await button(page, 'com um campo').click();
  await page.getByRole('textbox', { name: 'e-mail' }).fill('marina@exemplo.com.br');
  // The lower window stands in for the room that a keyboard takes. The close mark must still be
  // seen whole.
  await page.setViewportSize({ width: 390, height: 230 });
  await expect(button(page, 'Fechar')).toBeInViewport({ ratio: 1 });
  await button(page, 'salvar').click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test('a finger that lands just above an icon presses it', async ({ page }) => {
  await page.goto('/_app/?gallery=icon');
  for (const name of ['Compartilhar', 'Excluir']) {
    // The icons move once more when their font has come.
    await expect(async () => {
      // Measured again in each round, since a box taken before the font came would point to the
      // wrong spot.
      const { x, y, width, height } = (await button(page, name).boundingBox())!;
      // Asks which element a touch 20 pixels above the middle would meet, and climbs from it to
      // its button. With an icon 24 high, that point lies 8 pixels above its edge.
      const met = await page.evaluate(
        ([left, top]) =>
          document.elementFromPoint(left, top)?.closest('[role=button],button')?.getAttribute('aria-label'),
        [x + width / 2, y + height / 2 - 20] as const,
      );
      expect(met).toBe(name);
    }).toPass();
  }
});
