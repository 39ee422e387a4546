import { storage } from '@/platform/storage';
import type { KeyValueStore } from '@/platform/storage/types';

/** The phone's store of texts. */
export class LocalStorageAdapter implements KeyValueStore {
  constructor(private readonly store: KeyValueStore = storage) {}

  /** The stored text, or null. */
  getItem(key: string): Promise<string | null> {
    return this.store.getItem(key);
  }

  setItem(key: string, text: string): Promise<void> {
    return this.store.setItem(key, text);
  }

  removeItem(key: string): Promise<void> {
    return this.store.removeItem(key);
  }
}
