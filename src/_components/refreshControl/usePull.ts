import { type RefObject, useEffect, useRef, useState } from 'react';
import { swallowNextClick } from '../mouseSwipe/swallowNextClick';

/** How far the disc comes down before letting go refreshes. */
export const PULL_TO_REFRESH = 56;
const FURTHEST = 80;
/** Pixels. A finger or mouse that moves less was only pressed by a shaky hand. */
const FIRST_MOVE = 8;

type Point = { x: number; y: number };

/** How far a finger or the mouse has pulled down the content of `area`, from its very top. */
export function usePull(area: RefObject<unknown>, onRefresh: (() => void) | undefined): number {
  const [pull, setPull] = useState(0);
  const refresh = useRef(onRefresh);

  useEffect(() => {
    refresh.current = onRefresh;
  });

  useEffect(() => {
    const element = area.current as HTMLElement;
    let start: Point | undefined;
    let pulled = 0;

    const begin = (target: EventTarget | null, point: Point) => {
      start = refresh.current && startsAtTop(target as Element, element) ? point : undefined;
    };
    const move = (point: Point) => {
      if (!start) {
        return;
      }
      const down = point.y - start.y;
      if (pulled === 0 && Math.abs(point.x - start.x) > Math.max(FIRST_MOVE, down)) {
        start = undefined;
      } else if (pulled > 0 || down > FIRST_MOVE) {
        pulled = Math.max(0.1, Math.min(FURTHEST, down / 2));
        getSelection()?.removeAllRanges();
        setPull(pulled);
      }
    };
    const end = () => {
      if (pulled >= PULL_TO_REFRESH) {
        refresh.current?.();
      }
      if (pulled > 0) {
        swallowNextClick(element);
      }
      start = undefined;
      pulled = 0;
      setPull(0);
    };

    const leaving = new AbortController();
    const { signal } = leaving;
    const at = ({ clientX, clientY }: MouseEvent | Touch): Point => ({ x: clientX, y: clientY });
    element.addEventListener('mousedown', (event) => event.button === 0 && begin(event.target, at(event)), { signal });
    window.addEventListener('mousemove', (event) => move(at(event)), { signal });
    window.addEventListener('mouseup', end, { signal });
    element.addEventListener('touchstart', ({ target, touches }) => touches[0] && begin(target, at(touches[0])), {
      signal,
      passive: true,
    });
    element.addEventListener('touchmove', ({ touches }) => touches[0] && move(at(touches[0])), {
      signal,
      passive: true,
    });
    element.addEventListener('touchend', end, { signal });
    element.addEventListener('touchcancel', end, { signal });
    return () => leaving.abort();
  }, [area]);

  return pull;
}

function startsAtTop(target: Element, area: Element): boolean {
  if (target.closest('input, textarea')) {
    return false;
  }
  for (let element: Element | null = target; element && element !== area; element = element.parentElement) {
    if (element.scrollTop > 0) {
      return false;
    }
  }
  return true;
}
