/**
 * Only the session id is answered; the other calls return nothing to wait for.
 */
export interface ClearSale {
  start(appKey: string): void;
  stop(appKey: string): void;
  generateSessionId(appKey: string): Promise<string>;
  collectDeviceInformation(appKey: string, sessionId: string): void;
}
// index exports: ClearSaleService
