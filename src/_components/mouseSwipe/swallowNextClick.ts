/** Letting go over a button at the end of a drag is no press. */
export function swallowNextClick(area: Element): void {
  const swallow = (event: Event) => event.stopPropagation();
  area.addEventListener('click', swallow, { capture: true, once: true });
  setTimeout(() => area.removeEventListener('click', swallow, true), 0);
}
