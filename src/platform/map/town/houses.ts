import type { WorldPoint } from './townMap';

const METRE = 1 / 40075017;
const FRONT = 15 * METRE;
const YARD = 0.06;

/** Two rows of houses on a block of four corners, back to back; no two neighbours are alike. */
export function housesOn([southWest, southEast, northEast, northWest]: WorldPoint[]): WorldPoint[][] {
  if (!southWest || !southEast || !northEast || !northWest) return [];
  const at = (u: number, v: number): WorldPoint => {
    const mix = (axis: 0 | 1) =>
      (1 - v) * ((1 - u) * southWest[axis] + u * southEast[axis]) +
      v * ((1 - u) * northWest[axis] + u * northEast[axis]);
    return [mix(0), mix(1)];
  };
  const count = Math.max(1, Math.round(Math.hypot(southEast[0] - southWest[0], southEast[1] - southWest[1]) / FRONT));
  return [0, 1].flatMap((row) =>
    Array.from({ length: count }, (_, index) => {
      const depth = 0.26 + 0.045 * ((index * 7 + row * 3) % 4);
      const [front, back] = row === 0 ? [YARD, YARD + depth] : [1 - YARD, 1 - YARD - depth];
      const [left, right] = [(index + 0.07) / count, (index + 0.93) / count];
      return [at(left, front), at(right, front), at(right, back), at(left, back)];
    }),
  );
}
