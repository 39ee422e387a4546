import type { Page } from '@playwright/test';
import type { Sandbox } from '../sandbox/server/index.ts';

/** Leaves a page the session and the address that an earlier visit of that person would have left on the phone. */
export async function rememberVisit(page: Page, sandbox: Sandbox, person: string): Promise<void> {
  const user = sandbox.db.users.find((one) => one.token === `user-${person}`);
  if (!user) throw new Error(`Nobody has the number ${person}`);
  const address = sandbox.db.addresses.find((one) => one.usuarioId === user._id);
  await page.addInitScript(
    ([token, id, stored]) => {
      if (localStorage.getItem('TD_USUARIO_TOKEN')) return;
      localStorage.setItem('USER_HAS_SEEN_ONBOARDING', 'true');
      localStorage.setItem('TD_USUARIO_TOKEN', JSON.stringify(token));
      if (stored) localStorage.setItem(`TD_USUARIO_ENDERECO_ENTREGA${id}`, stored);
    },
    [user.token, user._id, address ? JSON.stringify(address) : ''] as const,
  );
}
