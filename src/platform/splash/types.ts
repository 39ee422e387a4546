export interface NativeSplash {
  /** How the phone's own start picture goes. It does so by itself, with the first thing that is drawn. */
  setOptions(options: { fade: boolean; duration: number }): void;
  /** For a phone whose scripts were started anew before anything was drawn: there it would stay. */
  hide(): void;
}
// index exports: nativeSplash
