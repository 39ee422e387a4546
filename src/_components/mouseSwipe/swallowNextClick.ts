/** For the end of a drag: the browser also sends a click to the button on which the mouse is let go. */
export function swallowNextClick(area: Element): void {
  const swallow = (event: Event) => event.stopPropagation();
  area.addEventListener('click', swallow, { capture: true, once: true });
  setTimeout(() => area.removeEventListener('click', swallow, true), 0);
}
