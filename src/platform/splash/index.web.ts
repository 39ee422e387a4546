import type { NativeSplash } from './types';

export const nativeSplash: NativeSplash = { setOptions() {}, hide() {} };
