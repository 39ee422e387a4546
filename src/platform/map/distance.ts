import type { LatLng } from './types';

/** The earth is a little flat: its radius at the equator in metres, and the square of its eccentricity. */
const EQUATOR = 6378137;
const ECCENTRICITY_SQUARED = 0.00669437999;

type Point = [x: number, y: number, z: number];

/** Where a position lies, measured from the middle of the earth. */
function pointOf({ latitude, longitude }: LatLng): Point {
  const phi = (latitude * Math.PI) / 180;
  const lambda = (longitude * Math.PI) / 180;
  const normal = EQUATOR / Math.sqrt(1 - ECCENTRICITY_SQUARED * Math.sin(phi) ** 2);
  return [
    normal * Math.cos(phi) * Math.cos(lambda),
    normal * Math.cos(phi) * Math.sin(lambda),
    normal * (1 - ECCENTRICITY_SQUARED) * Math.sin(phi),
  ];
}

/** Whole metres along the ground, by the straight line between the two points bent back to the earth's surface. */
export function distanceInMetres(from: LatLng, to: LatLng): number {
  const [a, b] = [pointOf(from), pointOf(to)];
  const straight = Math.hypot(a[0] - b[0], a[1] - b[1], a[2] - b[2]);
  const radius = (Math.hypot(...a) + Math.hypot(...b)) / 2;
  return Math.round(2 * radius * Math.asin(Math.min(1, straight / (2 * radius))));
}
