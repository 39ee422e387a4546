export interface BackKey {
  /** The latest listener is asked first; true means "handled". */
  addListener(listener: () => boolean): { remove(): void };
  exitApp(): void;
}
// index exports: backKey. Browser: Escape; exitApp is kept in window.phone.records.exits
