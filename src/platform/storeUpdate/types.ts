/** Google Play's in-app update. */
export interface StoreUpdate {
  isAvailable(): Promise<boolean>;
  start(): Promise<void>;
}
// index exports: storeUpdate
