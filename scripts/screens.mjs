// Draws the picture at the head of the README: four screens of the app, as somebody who orders daily sees them.
import { writeFileSync } from 'node:fs';
import { chromium } from '@playwright/test';
import { findChromium } from './chromium.mjs';
import { buildWeb } from './web.mjs';

buildWeb();
const { startSandbox } = await import('../sandbox/server/index.ts');
const { rememberVisit } = await import('../e2e/visit.ts');
const { expectHome } = await import('../e2e/app.ts');
const { openCart } = await import('../e2e/checkout.ts');
const sandbox = await startSandbox();
const browser = await chromium.launch({ executablePath: await findChromium() });

async function shown(open) {
  const page = await browser.newPage({ viewport: { width: 390, height: 844 }, hasTouch: true, locale: 'pt-BR' });
  await rememberVisit(page, sandbox, '0001');
  await page.goto(`${sandbox.url}/_app/`);
  await expectHome(page);
  await open(page);
  // What slides in has arrived by then, and its pictures have loaded.
  await page.waitForTimeout(3000);
  const picture = await page.screenshot();
  await page.close();
  return `<img src="data:image/png;base64,${picture.toString('base64')}">`;
}

const phones = [
  await shown(() => {}),
  await shown((page) => page.getByRole('button', { name: /^Cantina Dona Nice 35-45/ }).click()),
  await shown((page) => openCart(page)),
  await shown(async (page) => {
    await page.getByRole('tab', { name: 'Pedidos' }).click();
    await page
      .getByRole('button', { name: /Cantina Dona Nice/ })
      .first()
      .click();
  }),
];
const page = await browser.newPage({ viewport: { width: 1280, height: 680 } });
await page.setContent(`<style>
  body { margin: 0; height: 100vh; display: flex; align-items: center; justify-content: space-evenly; background: #f1eafc }
  img { width: 280px; border: 6px solid #2b2140; border-radius: 26px }
</style>${phones.join('')}`);
writeFileSync('docs/screens.jpg', await page.screenshot({ type: 'jpeg', quality: 78 }));
await browser.close();
await sandbox.close();
