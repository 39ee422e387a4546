export interface NativeSplash {
  /** Keeps the phone's own start picture over whatever is drawn, until `hide` is called. */
  hold(): void;
  hide(options: { fade: boolean; duration: number }): void;
}
// index exports: nativeSplash
