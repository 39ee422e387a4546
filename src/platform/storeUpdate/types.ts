/** Google Play's in-app update, as the app's native part offers it. */
export interface StoreUpdate {
  checkUpdate(): Promise<unknown>;
  /** Rejects when the update's own flow can't be started. */
  startUpdate(): Promise<void>;
}
// index exports: storeUpdate
