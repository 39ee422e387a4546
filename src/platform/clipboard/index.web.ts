import { record } from '../phone';
import type { Clipboard } from './types';

export type * from './types';

/** Browsers hand out their clipboard only to secure pages, and after a question; what the app copied is known anyway. */
let copied = '';

export const clipboard: Clipboard = {
  async setString(text) {
    copied = text;
    record('copied', text);
    await globalThis.navigator?.clipboard?.writeText(text).catch(() => undefined);
  },
  getString: async () => (await globalThis.navigator?.clipboard?.readText().catch(() => undefined)) ?? copied,
};
