import type { BuildSettings } from './types';

/** Written into the page by the server that hands it out, so that one build runs at any address. */
const page = globalThis as typeof globalThis & { __TARVO_SETTINGS__?: BuildSettings };

export const settings: BuildSettings = page.__TARVO_SETTINGS__ ?? {};
