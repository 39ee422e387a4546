import type { Pictures } from './types';

/** A browser draws pictures in between the app's own work. */
export const arePicturesDrawnAside = false;

/** Milliseconds; a picture that takes longer comes when it comes. */
const PATIENCE = 500;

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

/** What has been loaded is on the screen only with the next frame. */
const nextFrame = () => new Promise((resume) => requestAnimationFrame(() => setTimeout(resume)));

export const pictures: Pictures = {
  async stand() {
    if (typeof document === 'undefined') return;
    const patience = new Promise((giveUp) => setTimeout(giveUp, PATIENCE));
    const arriving = Promise.all([...document.images].filter(isMissing).map(outcomeOf));
    await Promise.race([patience, arriving.then(nextFrame)]);
  },
};
