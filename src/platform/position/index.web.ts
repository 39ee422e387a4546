import { offer } from '../phone';
import type { Position, PositionError, PositionService } from './types';

export type * from './types';

type Played = { latitude: number; longitude: number } | PositionError | null;

let played: Played = null;

offer('position', {
  /** null hands the question back to the browser. */
  set(next: Played) {
    played = next;
  },
});

const at = (coords: Position['coords']): Position => ({ coords, timestamp: Date.now() });

export const position: PositionService = {
  getCurrentPosition(options) {
    if (played) return 'code' in played ? Promise.reject(played) : Promise.resolve(at(played));
    return new Promise((resolve, reject) => {
      if (typeof navigator === 'undefined' || !navigator.geolocation) {
        reject({ code: 2, message: 'No position service' } satisfies PositionError);
        return;
      }
      navigator.geolocation.getCurrentPosition(
        ({ coords: { latitude, longitude, accuracy } }) => resolve(at({ latitude, longitude, accuracy })),
        ({ code, message }) => reject({ code: code as PositionError['code'], message }),
        options,
      );
    });
  },
};
