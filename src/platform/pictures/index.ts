import type { Pictures } from './types';

/** A phone reads and draws pictures beside the app's own work. */
export const arePicturesDrawnAside = true;

export const pictures: Pictures = { stand: async () => {} };
