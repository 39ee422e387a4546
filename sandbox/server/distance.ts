import type { LatitudeLongitude } from '../../src/records/common';

const EARTH_RADIUS = 6371000;
const radians = (degrees: number) => (degrees * Math.PI) / 180;

/** Whole metres between two positions. */
export function distanceInMetres(from: LatitudeLongitude, to: LatitudeLongitude): number {
  const latitude = radians(to.latitude - from.latitude);
  const longitude = radians(to.longitude - from.longitude);
  const half =
    Math.sin(latitude / 2) ** 2 +
    Math.cos(radians(from.latitude)) * Math.cos(radians(to.latitude)) * Math.sin(longitude / 2) ** 2;
  return Math.round(2 * EARTH_RADIUS * Math.asin(Math.sqrt(half)));
}
