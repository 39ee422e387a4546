import { settings } from '../../settings';

type Kind = 'water' | 'beach' | 'park' | 'block' | 'street' | 'mainRoad' | 'landmark';
type Geometry =
  | { type: 'Polygon'; coordinates: [number, number][][] }
  | { type: 'LineString'; coordinates: [number, number][] }
  | { type: 'Point'; coordinates: [number, number] };
type TownFile = {
  features: { properties: { kind: Kind; name?: string; bairro?: string }; geometry: Geometry }[];
};

/** A point of the world in the usual projection of maps, which makes it a square with sides of length 1. */
export type WorldPoint = [x: number, y: number];
export type TownShape = { kind: Kind; name?: string; bairro?: string; points: WorldPoint[]; box: Box };
type Box = { left: number; top: number; right: number; bottom: number };

export function toWorld([longitude, latitude]: [number, number]): WorldPoint {
  const sine = Math.sin((latitude * Math.PI) / 180);
  return [longitude / 360 + 0.5, 0.5 - Math.log((1 + sine) / (1 - sine)) / (4 * Math.PI)];
}

function pointsOf(geometry: Geometry): WorldPoint[] {
  if (geometry.type === 'Point') return [toWorld(geometry.coordinates)];
  const line = geometry.type === 'Polygon' ? (geometry.coordinates[0] ?? []) : geometry.coordinates;
  return line.map(toWorld);
}

function boxOf(points: WorldPoint[]): Box {
  const xs = points.map(([x]) => x);
  const ys = points.map(([, y]) => y);
  return { left: Math.min(...xs), top: Math.min(...ys), right: Math.max(...xs), bottom: Math.max(...ys) };
}

let town: Promise<TownShape[]> | undefined;

/** The shapes of the town, in the order in which they are drawn. */
export function loadTown(): Promise<TownShape[]> {
  town ??= fetch(settings.MAP_URL ?? '')
    .then((reply) => reply.json() as Promise<TownFile>)
    .then(({ features }) =>
      features.map(({ properties, geometry }) => {
        const points = pointsOf(geometry);
        return { ...properties, points, box: boxOf(points) };
      }),
    )
    .catch((failure) => {
      town = undefined;
      throw failure;
    });
  return town;
}
