import type { KeyValueStore } from './types';

/** For a run without a browser, such as a test: lasts as long as the process. */
const memory = new Map<string, string>();

const forProcess = {
  getItem: (key: string) => memory.get(key) ?? null,
  setItem: (key: string, value: string) => memory.set(key, value),
  removeItem: (key: string) => memory.delete(key),
};

const shelf = () => (typeof document === 'undefined' ? forProcess : localStorage);

// Every function is async, so that a full or forbidden store rejects and never throws.
export const storage: KeyValueStore = {
  async getItem(key) {
    return shelf().getItem(key);
  },
  async setItem(key, value) {
    shelf().setItem(key, value);
  },
  async removeItem(key) {
    shelf().removeItem(key);
  },
};

export const protectedStorage = storage;

export const protectedStorageIsSeparate = false;
