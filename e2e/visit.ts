import type { Page } from '@playwright/test';
import type { Sandbox } from '../sandbox/server/index.ts';
import { storedByVisit } from '../sandbox/testing.ts';

/** Leaves a page the session and the address that an earlier visit of that person would have left on the phone. */
export async function rememberVisit(page: Page, sandbox: Sandbox, person: string): Promise<void> {
  await page.addInitScript(
    (stored) => {
      if (localStorage.getItem('TD_USUARIO_TOKEN')) return;
      for (const [key, value] of stored) localStorage.setItem(key, value);
    },
    Object.entries(storedByVisit(sandbox, person)),
  );
}
