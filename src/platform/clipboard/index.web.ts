import { record } from '../phone';
import type { Clipboard } from './types';

export type * from './types';

/** What the app itself has copied. Browsers hand out their clipboard only to secure pages, and after a question. */
let copied = '';

export const clipboard: Clipboard = {
  async setString(text) {
    copied = text;
    record('copied', text);
    await globalThis.navigator?.clipboard?.writeText(text).catch(() => undefined);
  },
  getString: async () => (await globalThis.navigator?.clipboard?.readText().catch(() => undefined)) ?? copied,
};
