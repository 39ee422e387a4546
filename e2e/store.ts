import type { Page } from '@playwright/test';

type Action = { type: string; payload?: unknown };

/** Hands the app's own store an action, where the way to it on the screen is not what a test is about. */
export const dispatch = (page: Page, action: Action): Promise<void> =>
  page.evaluate((sent) => {
    // biome-ignore lint/suspicious/noExplicitAny: the store is found in the tree that React keeps beside the page
    const root = document.getElementById('root') as any;
    const container = Object.keys(root).find((key) => key.startsWith('__reactContainer$')) as string;
    const fibers = [root[container].stateNode.current];
    for (const fiber of fibers) {
      const store = fiber.memoizedProps?.store;
      if (store?.dispatch) {
        store.dispatch(sent);
        return;
      }
      for (let child = fiber.child; child; child = child.sibling) fibers.push(child);
    }
    throw new Error('The page holds no store');
  }, action);
