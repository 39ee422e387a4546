export interface Pictures {
  /** Resolves when whatever the screen shows now has its pictures, so that nothing that comes after holds them up. */
  stand(): Promise<void>;
}
// index exports: pictures, arePicturesDrawnAside
