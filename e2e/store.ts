import type { JSHandle, Page } from '@playwright/test';
import type { RootState } from '../src/store/index.ts';

type Action = { type: string; payload?: unknown };

type Store = { dispatch(action: Action): void; getState(): RootState };

/** The app's own store, found in the tree that React keeps beside the page. */
const storeOf = (page: Page): Promise<JSHandle<Store>> =>
  page.waitForFunction(() => {
    // biome-ignore lint/suspicious/noExplicitAny: React keeps the tree under names of its own
    const root = document.getElementById('root') as any;
    const container = Object.keys(root ?? {}).find((key) => key.startsWith('__reactContainer$'));
    const fibers = container ? [root[container].stateNode.current] : [];
    for (const fiber of fibers) {
      const store = fiber.memoizedProps?.store;
      if (store?.dispatch) return store;
      for (let child = fiber.child; child; child = child.sibling) fibers.push(child);
    }
    return null;
  }) as Promise<JSHandle<Store>>;

/** Hands the app's own store an action, where the way to it on the screen is not what a test is about. */
export const dispatch = async (page: Page, action: Action): Promise<void> =>
  (await storeOf(page)).evaluate((store, sent) => void store.dispatch(sent), action);

/** The route of the screen on show, as the app itself has recorded it. */
export const routeOnShow = async (page: Page): Promise<string | undefined> =>
  (await storeOf(page)).evaluate((store) => store.getState().nav.screenAtual?.routeName);
