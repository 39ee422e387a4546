import { record } from '../phone';
import type { RestartApp } from './types';

export const restartApp: RestartApp = () => {
  record('restarts', Date.now());
  globalThis.location?.reload();
};
