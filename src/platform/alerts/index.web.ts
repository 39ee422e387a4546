import { record } from '../phone';
import { drawAlert } from './drawAlert';
import { drawPassingNotice } from './drawPassingNotice';
import type { Alerts } from './types';

export type * from './types';

export const alerts: Alerts = {
  alert(title, message, buttons = [{ text: 'OK' }], { cancelable = false, onDismiss } = {}) {
    record('alerts', { title, message, buttons });
    if (typeof document !== 'undefined') drawAlert({ title, message, buttons, cancelable, onDismiss });
  },
  tell(text) {
    record('told', text);
    if (typeof document !== 'undefined') drawPassingNotice(text);
  },
};
