import { record } from '../phone';
import type { NativeSplash } from './types';

export const nativeSplash: NativeSplash = { hold() {}, hide: (options) => record('splash', options) };
