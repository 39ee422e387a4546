import { record } from '../phone';
import type { NativeSplash } from './types';

export const nativeSplash: NativeSplash = { hide: (options) => record('splash', options) };
