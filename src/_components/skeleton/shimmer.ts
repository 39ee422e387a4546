/** One breath, in milliseconds: slow enough to stay in the background. */
export const PERIOD = 1800;
export const DIMMEST = 0.45;
