export interface Opener {
  /** Rejects when nothing on the phone can open the address. */
  openURL(url: string): Promise<void>;
  canOpenURL(url: string): Promise<boolean>;
  /** The app's own page in the phone's settings. */
  openSettings(): Promise<void>;
}
// index exports: opener. Browser: http(s) opens a new tab, the app's own addresses come back into it; every call is kept in window.phone.records.opened;
// window.phone.opener.refuse(prefix) makes addresses with that prefix fail
