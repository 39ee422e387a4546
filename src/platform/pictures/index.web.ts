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
  const giveUpAt = performance.now() + PATIENCE;
  const patience = new Promise((giveUp) => setTimeout(giveUp, PATIENCE));
  let missing: HTMLImageElement[];
  do {
    await Promise.race([patience, nextFrame()]);
    missing = [...document.images].filter(isMissing);
    await Promise.race([patience, Promise.all(missing.map(outcomeOf))]);
  } while (missing.length > 0 && performance.now() < giveUpAt);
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
