import { test as base, expect, type Locator, type Page } from '@playwright/test';
import { idOf } from '../sandbox/server/ids.ts';
import { type Sandbox, startSandbox } from '../sandbox/server/index.ts';
import { rememberVisit } from './visit.ts';

/** Plays the phone's part: `phone('push.receive', payload)` calls `window.phone.push.receive(payload)`. */
export type Phone = (call: string, ...args: unknown[]) => Promise<void>;

type AppFixtures = {
  /** A marketplace of this test's own. */
  sandbox: Sandbox;
  phone: Phone;
  /** Opens the app as that person, with the session and the address that an earlier visit would have left. */
  openAs: (person: string, page?: Page) => Promise<void>;
};

export const test = base.extend<AppFixtures>({
  // biome-ignore lint/correctness/noEmptyPattern: the fixture needs nothing
  sandbox: async ({}, use) => {
    const sandbox = await startSandbox();
    await use(sandbox);
    await sandbox.close();
  },
  baseURL: async ({ sandbox }, use) => use(sandbox.url),
  phone: async ({ page }, use) => {
    await use((call, ...args) =>
      page.evaluate(
        ([path, values]) => {
          const steps = path.split('.');
          const name = steps.pop() as string;
          // biome-ignore lint/suspicious/noExplicitAny: the phone's parts are found by name
          let part: any = (globalThis as any).phone;
          for (const step of steps) part = part[step];
          part[name](...values);
        },
        [call, args] as const,
      ),
    );
  },
  openAs: async ({ page, sandbox }, use) => {
    await use(async (person) => {
      await rememberVisit(page, sandbox, person);
      await page.goto('/_app/');
    });
  },
});

export { expect };

export const button = (scope: Page | Locator, name: string | RegExp) =>
  scope.getByRole('button', { name, exact: true });
export const dialog = (page: Page) => page.getByRole('dialog');

/** Taps the middle of a field and types, which puts the caret where a person leaves it. `fill` would replace the text. */
export async function tapAndType(field: Locator, text: string): Promise<void> {
  await field.click();
  await field.page().keyboard.type(text);
}

/** What the app asked of the phone. */
export const recorded = (page: Page, kind: string): Promise<unknown[]> =>
  page.evaluate(
    (name) => (globalThis as unknown as { phone: { records: Record<string, unknown[]> } }).phone.records[name] ?? [],
    kind,
  );

/** A push about an order of Ana's, as the phone hands it on. */
export const orderPush = (codigo: string, additionalData: object | null = {}) => ({
  launchURL: `tarvodelivery://${idOf('a1', 1)}/pedido/${codigo}`,
  additionalData,
});

/** The person looks at another app, and comes back. */
export async function leaveAndReturn(phone: Phone, meanwhile?: () => Promise<void>): Promise<void> {
  await phone('appState.set', 'background');
  await meanwhile?.();
  await phone('appState.set', 'active');
}

/** The marks of a row that are lit: they have another colour than the last one, whose page is not reached yet. */
export const litMarks = (row: Locator): Promise<number[]> =>
  row.locator('> div').evaluateAll((marks) => {
    const colours = marks.map((mark) => getComputedStyle(mark).backgroundColor);
    return colours.flatMap((colour, at) => (colour === colours.at(-1) ? [] : at));
  });

/** Pulls down what the screen shows, from its top, until letting go reloads it. */
export async function pullToReload(page: Page): Promise<void> {
  await page.mouse.move(195, 300);
  await page.mouse.down();
  await page.mouse.move(195, 480, { steps: 5 });
  await page.mouse.up();
}

/** How far down the element stands, once it is still. It counts frames, not time: a busy machine draws few of them. */
export const topAtRest = (place: Locator): Promise<number> =>
  place.evaluate(async (element) => {
    const look = () => element.getBoundingClientRect().top;
    let top = look();
    for (let still = 0; still < 20; still++) {
      await new Promise(requestAnimationFrame);
      if (look() === top) continue;
      top = look();
      still = 0;
    }
    return top;
  });

/** Allows for a pixel: a browser is no more exact when it holds an element in place while something above it grows. */
export const expectTop = async (place: Locator, top: number) =>
  expect(Math.abs((await topAtRest(place)) - top)).toBeLessThan(2);

/** The marketplace lets its held replies go, and the app has time to do something with the one to `path`. */
export async function letArrive(page: Page, { rules }: Sandbox, path: string): Promise<void> {
  const arrival = page.waitForResponse((reply) => reply.url().includes(path));
  rules.release();
  await arrival;
  await page.waitForTimeout(300);
}

/** The home with its places; a busy machine takes its time to draw it. */
export const expectHome = (page: Page) =>
  expect(page.getByRole('heading', { name: 'estabelecimentos' })).toBeVisible({ timeout: 30_000 });
