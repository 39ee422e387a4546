let pressed: EventTarget | null = null;

/**
 * A double click is meant for what its first half pressed. Where that has taken its screen off the page, the second half would
 * press whatever lay beneath.
 */
function keepFromScreenBeneath(event: MouseEvent): void {
  const isStray = event.detail > 1 && pressed instanceof Node && !pressed.isConnected;
  if (isStray) event.stopPropagation();
  else pressed = event.target;
}

if (typeof document !== 'undefined') document.addEventListener('click', keepFromScreenBeneath, { capture: true });
