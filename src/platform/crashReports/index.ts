import * as Sentry from '@sentry/react-native';
import { lateReports } from './lateReports';

export type * from './types';

export const crashReports = lateReports(() => ({
  init: ({ beforeSend, ...options }) =>
    Sentry.init({ ...options, beforeSend: beforeSend as unknown as Sentry.ReactNativeOptions['beforeSend'] }),
  load() {},
  setUser: Sentry.setUser,
  setTag: Sentry.setTag,
  setExtra: Sentry.setExtra,
  captureException: (error, scope) => void Sentry.captureException(error, scope),
  captureMessage: (message, scope) => void Sentry.captureMessage(message, scope),
}));
