import type { Page } from '@playwright/test';

/** Milliseconds until a new modal window hears the key. A person is never faster than that, but a test is. */
const MOMENT = 150;

/** Presses the back key, which is Escape in a browser. */
export async function pressBack(page: Page): Promise<void> {
  // A dialog on its way out keeps the key until it has gone.
  await page.waitForFunction(() => !document.querySelector('[aria-modal="true"] [inert]'));
  await page.waitForTimeout(MOMENT);
  await page.keyboard.press('Escape');
}
