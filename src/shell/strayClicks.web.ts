let pressed: EventTarget | null = null;

const windowOf = (element: EventTarget | null): Element | null =>
  element instanceof Element ? element.closest('[aria-modal="true"]') : null;

/**
 * A double click is meant for what its first half pressed. Where that has left the page, or another screen or window has
 * come up over it, the second half would press whatever lies there now.
 */
function keepFromOtherScreens(event: MouseEvent): void {
  const isStray =
    event.detail > 1 &&
    pressed instanceof Element &&
    (!pressed.checkVisibility({ visibilityProperty: true }) || windowOf(pressed) !== windowOf(event.target));
  if (isStray) event.stopPropagation();
  else pressed = event.target;
}

if (typeof document !== 'undefined') document.addEventListener('click', keepFromOtherScreens, { capture: true });

/** For the root view: here the page itself listens. */
export const strayPresses = {};
