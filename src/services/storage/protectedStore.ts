import type { KeyValueStore } from '@/platform/storage/types';

/** Tells, in the plain store, how far an installation has come with moving its values. */
const PROGRESS_KEY = 'TD_PROTECTED_STORE';

type Stores = { plain: KeyValueStore; guarded: KeyValueStore; keys: string[] };

/**
 * A phone's protected store for values that once lay in the plain one. Some phones keep their protected store when the
 * app is removed, so a new installation empties it first; values found in the plain store are then moved over once.
 */
export function createProtectedStore({ plain, guarded, keys }: Stores): KeyValueStore {
  let ready: Promise<void> | undefined;

  async function prepare(): Promise<void> {
    const progress = await plain.getItem(PROGRESS_KEY);
    if (progress === 'moved') return;
    // An app that is closed half-way goes on from here at its next start, without having lost a value.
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
