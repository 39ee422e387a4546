import { swallowNextClick } from './swallowNextClick';

/** A mouse that moves less than this was only pressed by a shaky hand. */
const FIRST_MOVE = 8;
/** The part of a page that must be swiped to get to the next one. */
const TURNS_PAGE = 0.15;

/** Lets a mouse move rows that scroll sideways, as a finger does. To be called once, when the app starts. */
export function letMouseSwipe(): void {
  if (typeof document === 'undefined') {
    return;
  }
  document.addEventListener('mousedown', (event) => {
    const row = event.button === 0 && rowAround(event.target as Element);
    if (row) {
      follow(row, event);
    }
  });
  document.addEventListener('dragstart', (event) => event.preventDefault());
}

function rowAround(target: Element): HTMLElement | undefined {
  if (target.closest('input, textarea')) {
    return undefined;
  }
  // The press may have met a part of a drawing, which is no `HTMLElement`. The row around it is one.
  for (let element: Element | null = target; element; element = element.parentElement) {
    if (element.scrollWidth > element.clientWidth && /auto|scroll/.test(getComputedStyle(element).overflowX)) {
      return element as HTMLElement;
    }
  }
  return undefined;
}

function follow(row: HTMLElement, start: MouseEvent): void {
  const from = row.scrollLeft;
  const hasPages = getComputedStyle(row).scrollSnapType !== 'none';
  const ending = new AbortController();
  const { signal } = ending;
  let isSwiping = false;

  const move = ({ clientX, clientY }: MouseEvent) => {
    const across = clientX - start.clientX;
    if (!isSwiping && Math.abs(clientY - start.clientY) > Math.max(FIRST_MOVE, Math.abs(across))) {
      ending.abort();
    } else if (isSwiping || Math.abs(across) > FIRST_MOVE) {
      isSwiping = true;
      // Otherwise the browser would pull the row back to a whole page under the moving mouse.
      row.style.scrollSnapType = 'none';
      row.scrollLeft = from - across;
      getSelection()?.removeAllRanges();
    }
  };
  const end = () => {
    ending.abort();
    if (isSwiping) {
      swallowNextClick(row);
      if (hasPages) {
        goToPage(row, from);
      }
    }
  };
  window.addEventListener('mousemove', move, { signal });
  window.addEventListener('mouseup', end, { signal });
}

function goToPage(row: HTMLElement, from: number): void {
  const page = row.clientWidth;
  const swiped = (row.scrollLeft - from) / page;
  const turned = Math.abs(swiped) > TURNS_PAGE ? Math.sign(swiped) * Math.ceil(Math.abs(swiped) - TURNS_PAGE) : 0;
  row.scrollBy({ left: from + turned * page - row.scrollLeft, behavior: 'smooth' });
  setTimeout(() => row.style.removeProperty('scroll-snap-type'), 500);
}
