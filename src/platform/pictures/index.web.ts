import type { Pictures } from './types';

/** A browser draws pictures on the thread of the app's own work. */
export const arePicturesDrawnAside = false;

/** Milliseconds. A picture that takes longer is not waited for. */
const PATIENCE = 1000;

function isMissing(picture: HTMLImageElement): boolean {
  if (picture.complete) return false;
  const { top, left, width } = picture.getBoundingClientRect();
  return width > 0 && top < innerHeight && left < innerWidth;
}

const outcomeOf = (picture: HTMLImageElement) =>
  new Promise((settle) => {
    picture.addEventListener('load', settle, { once: true });
    picture.addEventListener('error', settle, { once: true });
  });

/** Resolves once everything drawn or loaded until now is on the screen. */
const nextFrame = () => new Promise((resume) => requestAnimationFrame(() => setTimeout(resume)));

async function waitForPictures(): Promise<void> {
  let isOver = false;
  const end = new Promise<void>((resolve) => {
    const giveUp = () => {
      isOver = true;
      resolve();
    };
    setTimeout(giveUp, PATIENCE);
    // The rest of a screen waits for its pictures, and a person who scrolls wants to see it.
    document.addEventListener('scroll', giveUp, { capture: true, once: true, passive: true });
  });
  let missing: HTMLImageElement[];
  do {
    await Promise.race([end, nextFrame()]);
    missing = [...document.images].filter(isMissing);
    await Promise.race([end, Promise.all(missing.map(outcomeOf))]);
  } while (missing.length > 0 && !isOver);
}

let waiting: Promise<void> | undefined;

export const pictures: Pictures = {
  async stand() {
    if (typeof document === 'undefined') return;
    waiting ??= waitForPictures().finally(() => {
      waiting = undefined;
    });
    await waiting;
  },
};
