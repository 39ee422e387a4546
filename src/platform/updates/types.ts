export interface Updates {
  /** Downloads a newer script bundle when there is one; resolves true once it is ready to install. */
  download(): Promise<boolean>;
  /** Restarts the app with the downloaded bundle. */
  install(): Promise<void>;
}
// index exports: updates
