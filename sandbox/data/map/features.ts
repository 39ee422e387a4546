/*
 * Builds one GeoJSON collection that holds the map of all the towns. Outlines are written in
 * metres from a town's origin, most of them are rounded, and `coordinates` turns them into degrees
 * at the end; streets and blocks arrive laid out and need only that last step. The coast and the
 * beaches are computed once on loading, while each call of townMap builds the whole collection
 * anew.
 */
import { type Point, TOWNS, type Town } from './districts.ts';
import { BLOCKS, STREETS, toPosition } from './streets.ts';

type MapFeatureKind = 'water' | 'beach' | 'park' | 'block' | 'street' | 'mainRoad' | 'landmark';

/** A GeoJSON feature: water, beaches, parks and blocks are polygons, roads lines, landmarks points. */
type MapFeature = {
  type: 'Feature';
  /**
   * Both names are undefined where they don't apply, and JSON.stringify leaves such keys out.
   */
  properties: { kind: MapFeatureKind; name?: string; bairro?: string };
  geometry:
    | { type: 'Polygon'; coordinates: [number, number][][] }
    | { type: 'LineString'; coordinates: [number, number][] }
    | { type: 'Point'; coordinates: [number, number] };
};
type TownMap = { type: 'FeatureCollection'; features: MapFeature[] };

/**
 * The outline needn't repeat its first point, since `polygon` closes the ring.
 */
type Area = { city: number; kind: 'water' | 'beach' | 'park'; name?: string; outline: Point[] };
type Landmark = { city: number; name: string; at: Point };

/** Cuts the corners of a line: nature draws none. */
function rounded(line: Point[], rounds = 2): Point[] {
  if (rounds === 0) return line;
  const between = ([ax, ay]: Point, [bx, by]: Point, share: number): Point => [
    ax + (bx - ax) * share,
    ay + (by - ay) * share,
  ];
  // Each segment gives way to its points at one quarter and three quarters: from [0, 0] to [100,
  // 0] they are [25, 0] and [75, 0]. With both ends kept, a round doubles the number of points, so
  // the 24 of COAST become 96 after two.
  const cut = line.slice(1).flatMap((point, at) => {
    // slice(1) shifts the indexes by one, so line[at] is the point before `point`.
    const before = line[at] as Point;
    return [between(before, point, 0.25), between(before, point, 0.75)];
  });
  return rounded([line[0] as Point, ...cut, line.at(-1) as Point], rounds - 1);
}

/** From the bay in the north-west around the lighthouse to the open sea. */
const COAST: Point[] = rounded([
  [150, 4600],
  [225, 3400],
  [215, 2900],
  [150, 2450],
  [105, 2030],
  [25, 1600],
  [-60, 1080],
  [-75, 700],
  [-95, 420],
  [-45, 170],
  [-70, 20],
  [0, -50],
  [90, -5],
  [210, 62],
  [600, 92],
  [1000, 128],
  [1250, 158],
  [1700, 190],
  [2250, 232],
  [2900, 270],
  [3500, 312],
  [3950, 350],
  [4700, 480],
  [6500, 900],
]);

const inland = (points: Point[], metres: number): Point[] => points.map(([east, north]) => [east, north + metres]);
/**
 * Follows the shore eastwards and comes back along the same points 38 m further north; without the
 * reverse the outline would cross itself. The limit of 500 leaves out the western coast, where
 * some points have the same east values as the first beach.
 */
const beach = (west: number, east: number, name: string): Area => {
  const shore = COAST.filter((point) => point[1] < 500 && point[0] > west && point[0] < east);
  return { city: 1, kind: 'beach', name, outline: [...shore, ...inland(shore, 38).reverse()] };
};

/**
 * These outlines aren't rounded again in townMap. COAST already is, and the beaches reuse its
 * points, so a second rounding would pull their edge away from the water.
 */
const SEA: Area[] = [
  { city: 1, kind: 'water', outline: [...COAST, [6500, -9000], [-9000, -9000], [-9000, 4600]] },
  beach(60, 1050, 'Praia do Farol'),
  beach(1250, 2100, 'Praia da Paciência'),
  beach(2300, 4300, 'Praia da Pituba'),
  {
    city: 3,
    kind: 'water',
    outline: [
      [880, -9000],
      [880, -300],
      [900, 400],
      [870, 900],
      [950, 9000],
      [9000, 9000],
      [9000, -9000],
    ],
  },
];

/**
 * The order counts here too: Dique das Garças lies inside Parque das Mangueiras and has to come
 * after it to stay visible.
 */
const PARKS_AND_LAKES: Area[] = [
  {
    city: 1,
    kind: 'park',
    name: 'Parque das Mangueiras',
    outline: [
      [1330, 1270],
      [2080, 1350],
      [2120, 1900],
      [1800, 2250],
      [1380, 2120],
    ],
  },
  {
    city: 1,
    kind: 'water',
    name: 'Dique das Garças',
    outline: [
      [1560, 1560],
      [1800, 1500],
      [1930, 1680],
      [1820, 1900],
      [1640, 1880],
      [1530, 1720],
    ],
  },
  {
    city: 1,
    kind: 'park',
    name: 'Mata da Colina',
    outline: [
      [2230, 1380],
      [3000, 1470],
      [3780, 1600],
      [3700, 2500],
      [2700, 2700],
      [2200, 2200],
    ],
  },
  {
    city: 2,
    kind: 'park',
    name: 'Parque da Lagoa',
    outline: [
      [0, 850],
      [900, 880],
      [860, 1250],
      [120, 1220],
    ],
  },
  {
    city: 4,
    kind: 'water',
    name: 'Rio Sergipe',
    outline: [
      [-80, -4000],
      [-70, 300],
      [-90, 4000],
      [-900, 4000],
      [-950, -4000],
    ],
  },
];

/** Places that people name instead of a street. */
export const LANDMARKS: Landmark[] = [
  { city: 1, name: 'Farol Velho', at: [10, 40] },
  { city: 1, name: 'Shopping Maré Alta', at: [1130, 700] },
  { city: 1, name: 'Porto das Canoas', at: [-20, 640] },
  { city: 1, name: 'Hospital Santa Clara', at: [1700, 760] },
  { city: 1, name: 'Teatro da Piedade', at: [720, 1620] },
  { city: 1, name: 'Elevador do Largo', at: [330, 2400] },
  { city: 1, name: 'Colégio Dois de Julho', at: [3000, 850] },
  { city: 2, name: 'Mercado de Arte Popular', at: [450, 420] },
];

/** One block in so many is a square with trees. */
const SQUARE_EVERY = 23;

/**
 * Repeating the first point before rounding lets the closing side be cut as well. The corner where
 * the ring starts stays sharp, as `rounded` keeps both ends.
 */
const closedAndRounded = (outline: Point[]) => rounded([...outline, outline[0] as Point]);

/**
 * The cast hides a failed search, so each city number used by an area or a landmark must exist in
 * TOWNS.
 */
const townOf = (city: number) => TOWNS.find((town) => town.city === city) as Town;

function coordinates(town: Town, point: Point): [number, number] {
  const { latitude, longitude } = toPosition(town, point);
  // GeoJSON puts longitude first. Five decimals of a degree are about one metre, and Number turns
  // the text from toFixed back into a number.
  return [Number(longitude.toFixed(5)), Number(latitude.toFixed(5))];
}

const polygon = (town: Town, outline: Point[]): MapFeature['geometry'] => ({
  type: 'Polygon',
  coordinates: [[...outline, outline[0] as Point].map((point) => coordinates(town, point))],
});

/** The ground, then blocks, streets, main roads and landmarks: drawn in this order each lies on those before it. */
export function townMap(): TownMap {
  const feature = (
    kind: MapFeatureKind,
    geometry: MapFeature['geometry'],
    name?: string,
    bairro?: string,
  ): MapFeature => ({ type: 'Feature', properties: { kind, name, bairro }, geometry });
  // Sorts a copy, because sort works in place and STREETS belongs to another module. Side streets
  // count as 0 and main roads as 1, so main roads come last; within each group the order is kept.
  const roads = [...STREETS].sort((a, b) => Number(a.isMainRoad) - Number(b.isMainRoad));
  // Blocks become parks by position: the one at index 9, then 32, 55 and so on. A change in the
  // number or order of BLOCKS therefore moves these squares.
  return {
    type: 'FeatureCollection',
    features: [
      ...[...SEA, ...PARKS_AND_LAKES.map((area) => ({ ...area, outline: closedAndRounded(area.outline) }))].map(
        ({ city, kind, name, outline }) => feature(kind, polygon(townOf(city), outline), name),
      ),
      ...BLOCKS.map(({ town, bairro, corners }, at) =>
        feature(at % SQUARE_EVERY === 9 ? 'park' : 'block', polygon(town, corners), undefined, bairro),
      ),
      ...roads.map(({ town, line, name, bairro, isMainRoad }) =>
        feature(
          isMainRoad ? 'mainRoad' : 'street',
          { type: 'LineString', coordinates: line.map((point) => coordinates(town, point)) },
          name,
          bairro,
        ),
      ),
      ...LANDMARKS.map(({ city, name, at }) =>
        feature('landmark', { type: 'Point', coordinates: coordinates(townOf(city), at) }, name),
      ),
    ],
  };
}
