import { record } from '../phone';
import type { BackKey } from './types';

type Listener = () => boolean;

let listeners: Listener[] = [];

/** Escape is the back key. As on a phone, an open modal window has it to itself. */
function pressBack(event: KeyboardEvent): void {
  if (event.key !== 'Escape' || event.isComposing || document.querySelector('[aria-modal="true"]')) {
    return;
  }
  if (listeners.toReversed().some((listener) => listener())) {
    // Keeps the press from a modal window that a listener has opened just now.
    event.stopImmediatePropagation();
  }
}

export const backKey: BackKey = {
  addListener(listener) {
    const entry: Listener = () => listener();
    if (listeners.length === 0 && typeof document !== 'undefined') {
      document.addEventListener('keyup', pressBack, true);
    }
    listeners = [...listeners, entry];
    return {
      remove() {
        listeners = listeners.filter((other) => other !== entry);
        if (listeners.length === 0 && typeof document !== 'undefined') {
          document.removeEventListener('keyup', pressBack, true);
        }
      },
    };
  },
  exitApp() {
    record('exits', { at: Date.now() });
  },
};
