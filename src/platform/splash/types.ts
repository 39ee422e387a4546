export interface NativeSplash {
  /** Hides the phone's own start picture. */
  hide(options: { fade: boolean; duration: number }): void;
}
// index exports: nativeSplash
