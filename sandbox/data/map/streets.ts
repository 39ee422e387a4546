/*
 * Draws the sandbox's streets and blocks from the districts of each town and converts between
 * house numbers and positions on them. Shapes are computed once, when the module loads, in metres
 * east and north of the town's origin; degrees appear only at the edges, through `toPosition` and
 * `toPoint`. `positionOf` walks a street to a door, and `nearestAddress` does the reverse, so both
 * must agree on numbering, sides and `DOORSTEP`.
 */
import type { LatitudeLongitude } from '../../../src/records/common';
import { type District, type Point, TOWNS, type Town } from './districts.ts';

export type Street = {
  name: string;
  isMainRoad: boolean;
  town: Town;
  bairro: string;
  /** 8 digits. */
  cep: string;
  /**
   * Metres east and north of the town's origin, beginning where the house numbers begin.
   */
  line: Point[];
  /** Metres. */
  length: number;
};

/** Blocks between two parallel streets: their four corners. */
export type Block = { town: Town; bairro: string; corners: [Point, Point, Point, Point] };

const METRES_PER_DEGREE = 111320;

export function toPosition({ origin }: Town, [east, north]: Point): LatitudeLongitude {
  // A degree of longitude shrinks with the cosine of the latitude: at 13 degrees, 100 metres east
  // are about 0.000922 degrees. `toPoint` must use the same factor to undo this.
  const parallel = Math.cos((origin.latitude * Math.PI) / 180);
  return {
    latitude: Number((origin.latitude + north / METRES_PER_DEGREE).toFixed(6)),
    longitude: Number((origin.longitude + east / (METRES_PER_DEGREE * parallel)).toFixed(6)),
  };
}

function toPoint({ origin }: Town, { latitude, longitude }: LatitudeLongitude): Point {
  const parallel = Math.cos((origin.latitude * Math.PI) / 180);
  return [
    (longitude - origin.longitude) * METRES_PER_DEGREE * parallel,
    (latitude - origin.latitude) * METRES_PER_DEGREE,
  ];
}

/** Streets follow the ground, not a ruler. Neighbouring districts bend alike, so that their streets meet. */
const bend = ([east, north]: Point): Point => [
  east + 16 * Math.sin(north / 260) + 7 * Math.sin((east + north) / 170),
  north + 14 * Math.sin(east / 310) + 6 * Math.cos((east - north) / 150),
];

/** A point of a district by its share of the way east and north. */
function pointIn({ corners: { southWest, southEast, northEast, northWest } }: District, u: number, v: number): Point {
  // Blends the four corners: `u` 0 and `v` 0 give the south-west one, `u` 0.5 and `v` 0 the middle
  // of the south edge. Bending comes last, on metres, so equal points on a shared edge stay equal.
  const mix = (axis: 0 | 1) =>
    (1 - v) * ((1 - u) * southWest[axis] + u * southEast[axis]) + v * ((1 - u) * northWest[axis] + u * northEast[axis]);
  return bend([mix(0), mix(1)]);
}

const gap = ([ax, ay]: Point, [bx, by]: Point) => Math.hypot(bx - ax, by - ay);
/**
 * `slice(1)` shifts the indexes by one, so `line[at]` is the point before `point`.
 */
const lengthOf = (line: Point[]) => line.slice(1).reduce((sum, point, at) => sum + gap(line[at] as Point, point), 0);

function streetsOf(town: Town, district: District): Street[] {
  const { across, up, edges = {}, bairro, postalPrefix } = district;
  const steps = 24;
  const draw = (name: string, isMainRoad: boolean, at: (share: number) => Point) => ({
    name,
    isMainRoad,
    line: Array.from({ length: steps + 1 }, (_, step) => at(step / steps)),
  });
  // An edge without a name yields no road and is filtered out.
  const mainRoads = [
    edges.south && draw(edges.south, true, (share) => pointIn(district, share, 0)),
    edges.north && draw(edges.north, true, (share) => pointIn(district, share, 1)),
    edges.west && draw(edges.west, true, (share) => pointIn(district, 0, share)),
    edges.east && draw(edges.east, true, (share) => pointIn(district, 1, share)),
  ].filter((road) => !!road);
  // Inner streets divide the district evenly and leave the edges free: three of them lie at 0.25,
  // 0.5 and 0.75.
  const streets = [
    ...across.map((name, at) => draw(name, false, (share) => pointIn(district, share, (at + 1) / (across.length + 1)))),
    ...up.map((name, at) => draw(name, false, (share) => pointIn(district, (at + 1) / (up.length + 1), share))),
  ];
  // Codes follow the order in the list: 010, 020 and so on after the prefix. Adding a main road
  // therefore shifts the codes behind it, and a hundredth road would need a fourth digit.
  return [...mainRoads, ...streets].map((street, at) => ({
    ...street,
    town,
    bairro,
    cep: `${postalPrefix}${String(10 + at * 10).padStart(3, '0')}`,
    length: lengthOf(street.line),
  }));
}

function blocksOf(town: Town, district: District): Block[] {
  const columns = district.up.length + 1;
  const rows = district.across.length + 1;
  const blocks: Block[] = [];
  for (let column = 0; column < columns; column++) {
    for (let row = 0; row < rows; row++) {
      const at = (u: number, v: number) => pointIn(district, (column + u) / columns, (row + v) / rows);
      // The margins leave room for the streets between blocks. With four columns, column 1 starts
      // at (1 + 0.07) / 4 = 0.2675, just east of the street at 0.25.
      const corners: Block['corners'] = [at(0.07, 0.09), at(0.93, 0.09), at(0.93, 0.91), at(0.07, 0.91)];
      blocks.push({ town, bairro: district.bairro, corners });
    }
  }
  return blocks;
}

export const STREETS: Street[] = TOWNS.flatMap((town) => town.districts.flatMap((one) => streetsOf(town, one)));
export const BLOCKS: Block[] = TOWNS.flatMap((town) => town.districts.flatMap((one) => blocksOf(town, one)));

/** Metres from the middle of the street to a door. */
const DOORSTEP = 12;

/** Houses are numbered by metres from the street's start: even ones on the right, odd ones on the left. */
export function positionOf({ town, line, length }: Street, number: number): LatitudeLongitude {
  // Numbers beyond the end wrap round: 450 on a street of 300.7 metres becomes 150. The side still
  // follows the number as given.
  let left = number % Math.max(1, Math.floor(length));
  for (let at = 1; at < line.length; at++) {
    const from = line[at - 1] as Point;
    const to = line[at] as Point;
    const step = gap(from, to);
    if (left <= step) {
      const [east, north] = [(to[0] - from[0]) / step, (to[1] - from[1]) / step];
      const side = number % 2 === 0 ? DOORSTEP : -DOORSTEP;
      return toPosition(town, [from[0] + east * left + north * side, from[1] + north * left - east * side]);
    }
    left -= step;
  }
  // Reached by a line of a single point, which has no stretch to walk.
  return toPosition(town, line.at(-1) as Point);
}

type FoundAddress = { street: Street; number: number; distance: number };

/** The address nearest to a position, among the given streets. */
export function nearestAddress(position: LatitudeLongitude, among: Street[] = STREETS): FoundAddress | null {
  let best: FoundAddress | null = null;
  for (const street of among) {
    // Converted anew for each street, since towns have different origins.
    const [east, north] = toPoint(street.town, position);
    let walked = 0;
    for (let at = 1; at < street.line.length; at++) {
      const [fromEast, fromNorth] = street.line[at - 1] as Point;
      const [toEast, toNorth] = street.line[at] as Point;
      const step = Math.hypot(toEast - fromEast, toNorth - fromNorth);
      // Projects the position onto this stretch; the next line keeps the result between its two
      // ends.
      const along = ((east - fromEast) * (toEast - fromEast) + (north - fromNorth) * (toNorth - fromNorth)) / step;
      const on = Math.min(step, Math.max(0, along));
      const foot: Point = [
        fromEast + ((toEast - fromEast) * on) / step,
        fromNorth + ((toNorth - fromNorth) * on) / step,
      ];
      // At a corner a house belongs to the street on which its door is, even if the other one is nearer.
      const distance = Math.abs(gap([east, north], foot) - DOORSTEP);
      if (!best || distance < best.distance) {
        // The cross product is negative to the right of the walking direction: going north, a
        // point to the east gives a value below zero.
        const isRight = (toEast - fromEast) * (north - fromNorth) - (toNorth - fromNorth) * (east - fromEast) < 0;
        const metres = Math.max(2, Math.round(walked + on));
        // Adds one metre when the parity does not fit the side: 45 on the right becomes 46, while
        // 45 on the left stays.
        best = { street, number: metres + ((metres % 2 === 0) === isRight ? 0 : 1), distance };
      }
      walked += step;
    }
  }
  // Null when there are no streets to search.
  return best;
}
