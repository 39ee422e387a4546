import type { KeyValueStore } from '@/platform/storage/types';

/** In the plain store: how far an installation has come with moving its values. */
const PROGRESS_KEY = 'TD_PROTECTED_STORE';

type Stores = { plain: KeyValueStore; guarded: KeyValueStore; keys: string[] };

/**
 * A phone's protected store. Some phones keep it when the app is removed, so a new installation empties it first. Older
 * versions of the app keep the same values in the plain store: from there they are moved over once.
 */
export function createProtectedStore({ plain, guarded, keys }: Stores): KeyValueStore {
  let ready: Promise<void> | undefined;

  async function prepare(): Promise<void> {
    const progress = await plain.getItem(PROGRESS_KEY);
    if (progress === 'moved') return;
    // An app that is closed half-way goes on from here at its next start, and has lost no value.
    if (progress !== 'copied') {
      await Promise.all(keys.map(copy));
      await plain.setItem(PROGRESS_KEY, 'copied');
    }
    await Promise.all(keys.map((key) => plain.removeItem(key)));
    await plain.setItem(PROGRESS_KEY, 'moved');
  }

  async function copy(key: string): Promise<void> {
    await guarded.removeItem(key);
    const value = await plain.getItem(key);
    if (value !== null) await guarded.setItem(key, value);
  }

  function whenReady(): Promise<void> {
    ready ??= prepare().catch((failure) => {
      ready = undefined;
      throw failure;
    });
    return ready;
  }

  return {
    getItem: (key) => whenReady().then(() => guarded.getItem(key)),
    setItem: (key, value) => whenReady().then(() => guarded.setItem(key, value)),
    removeItem: (key) => whenReady().then(() => guarded.removeItem(key)),
  };
}
