import { record } from '../phone';
import type { CrashReports } from './types';

export type * from './types';

const keep = (kind: string, details: object) => record('crashReports', { kind, ...details });

export const crashReports: CrashReports = {
  init: (options) => keep('init', { options }),
  load() {},
  setUser: (user) => keep('user', { user }),
  setTag: (name, value) => keep('tag', { name, value }),
  setExtra: (name, value) => keep('extra', { name, value }),
  captureException: (error, scope) => keep('exception', { error, scope }),
  captureMessage: (message, scope) => keep('message', { message, scope }),
};
