export interface Pictures {
  /**
   * Resolves when the pictures on the screen have arrived, so that nothing loaded afterwards holds them up, or as soon as
   * somebody scrolls.
   */
  stand(): Promise<void>;
}
// index exports: pictures, arePicturesDrawnAside
