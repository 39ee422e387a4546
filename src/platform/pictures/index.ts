import type { Pictures } from './types';

/** A phone reads and draws pictures on other threads than the app's own work. */
export const arePicturesDrawnAside = true;

export const pictures: Pictures = { stand: async () => {} };
