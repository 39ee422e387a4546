/** An asynchronous key-value store of texts. */
export interface KeyValueStore {
  /** Resolves null for a missing key. */
  getItem(key: string): Promise<string | null>;
  setItem(key: string, value: string): Promise<void>;
  removeItem(key: string): Promise<void>;
}
// index exports: storage (plain), protectedStorage (the phone's protected store; plain in the browser),
// protectedStorageIsSeparate (false in the browser)
