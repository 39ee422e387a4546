import type { KeyboardMonitor } from './types';

const KEYLESS_INPUTS = ['button', 'checkbox', 'color', 'file', 'image', 'radio', 'range', 'reset', 'submit'];

/** A phone's keyboard is up while the person can type. */
function takesText(target: EventTarget | null): target is HTMLElement {
  if (!(target instanceof HTMLElement)) {
    return false;
  }
  return target instanceof HTMLInputElement
    ? !KEYLESS_INPUTS.includes(target.type)
    : target instanceof HTMLTextAreaElement || target.isContentEditable;
}

const isVisible = () => typeof document !== 'undefined' && takesText(document.activeElement);

function dismiss(): void {
  if (isVisible()) {
    (document.activeElement as HTMLElement).blur();
  }
}

export const keyboard: KeyboardMonitor = {
  isVisible,
  addListener(event, listener) {
    if (typeof document === 'undefined') {
      return { remove: () => undefined };
    }
    const type = event === 'show' ? 'focusin' : 'focusout';
    // Going from one field to the next leaves the keyboard up.
    const onFocusChange = ({ target, relatedTarget }: FocusEvent) => {
      if (takesText(target) && !takesText(relatedTarget)) {
        listener();
      }
    };
    document.addEventListener(type, onFocusChange);
    return { remove: () => document.removeEventListener(type, onFocusChange) };
  },
  dismiss,
  // The toolkit's `keyboardDismissMode` takes every scroll for a drag. A list that still glides when a field is pressed
  // would put the keyboard away again.
  dismissOnDrag: { onTouchMove: dismiss },
};
