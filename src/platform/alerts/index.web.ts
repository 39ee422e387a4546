import { record } from '../phone';
import { drawAlert } from './drawAlert';
import type { Alerts } from './types';

export type * from './types';

export const alerts: Alerts = {
  alert(title, message, buttons = [{ text: 'OK' }], { cancelable = false } = {}) {
    record('alerts', { title, message, buttons });
    if (typeof document !== 'undefined') drawAlert({ title, message, buttons, cancelable });
  },
};
