import type { TownShape, WorldPoint } from './townMap';

export type NameKind = 'bairro' | 'landmark' | 'mainRoad' | 'street';
export type MapName = {
  kind: NameKind;
  text: string;
  at: WorldPoint;
  /** Radians; never upside down. */
  angle: number;
};
/** In pixels. */
type WidthOf = (text: string, kind: NameKind) => number;
type Pixel = [x: number, y: number];

/** How many pixels wide the whole world is. */
export const worldSize = (zoom: number): number => 256 * 2 ** zoom;

/** The zoom levels at which the names of each kind are shown. */
const SHOWN: Record<NameKind, [from: number, to: number]> = {
  bairro: [0, 15],
  landmark: [14, 24],
  mainRoad: [14, 24],
  street: [16, 24],
};
const REPEAT_AFTER = 420;
const CELL = 16;
/** A landmark's name stands under its dot. */
export const NAME_BELOW_DOT = 14;

/** Room on the map is given away cell by cell; a name also keeps the cells around it free. */
function freeRoom() {
  const taken = new Set<string>();
  const around = [-1, 0, 1];
  return (points: Pixel[]): boolean => {
    const cells = points.map(([x, y]) => [Math.floor(x / CELL), Math.floor(y / CELL)] as const);
    if (cells.some(([x, y]) => around.some((dx) => around.some((dy) => taken.has(`${x + dx},${y + dy}`)))))
      return false;
    for (const [x, y] of cells) taken.add(`${x},${y}`);
    return true;
  };
}

const between = ([ax, ay]: Pixel, [bx, by]: Pixel, share: number): Pixel => [
  ax + (bx - ax) * share,
  ay + (by - ay) * share,
];
const gap = ([ax, ay]: Pixel, [bx, by]: Pixel) => Math.hypot(bx - ax, by - ay);
const stepsBetween = (from: Pixel, to: Pixel): Pixel[] => {
  const count = Math.max(1, Math.ceil(gap(from, to) / (CELL / 2)));
  return Array.from({ length: count + 1 }, (_, step) => between(from, to, step / count));
};

function pointAlong(line: Pixel[], distance: number): Pixel {
  let left = distance;
  for (const [index, end] of line.entries()) {
    const start = line[index - 1];
    if (!start) continue;
    const length = gap(start, end);
    if (left <= length) return between(start, end, length && left / length);
    left -= length;
  }
  return line.at(-1) as Pixel;
}

/**
 * A neighbourhood has no shape of its own: it is a run of blocks, which follow one another in the town's file. Its name
 * stands in their middle.
 */
function bairros(town: TownShape[]): { name: string; at: WorldPoint }[] {
  const runs: { name: string; boxes: TownShape['box'][] }[] = [];
  for (const { kind, bairro, box } of town) {
    if (!bairro || (kind !== 'block' && kind !== 'park')) continue;
    if (runs.at(-1)?.name !== bairro) runs.push({ name: bairro, boxes: [] });
    runs.at(-1)?.boxes.push(box);
  }
  const mean = (values: number[]) => values.reduce((sum, value) => sum + value, 0) / values.length;
  return runs.map(({ name, boxes }) => ({
    name,
    at: [
      mean(boxes.map(({ left, right }) => (left + right) / 2)),
      mean(boxes.map(({ top, bottom }) => (top + bottom) / 2)),
    ],
  }));
}

/** Where a name of that width fits along a road: in its middle, and again and again on a long one. */
function stretchesAlong(line: Pixel[], width: number): [start: Pixel, end: Pixel][] {
  const length = line.slice(1).reduce((sum, point, index) => sum + gap(line[index] as Pixel, point), 0);
  if (length < width * 1.2) return [];
  const count = Math.max(1, Math.floor(length / REPEAT_AFTER));
  return Array.from({ length: count }, (_, index) => {
    const middle = ((index + 0.5) * length) / count;
    return [pointAlong(line, middle - width / 2), pointAlong(line, middle + width / 2)];
  });
}

function uprightAngle([startX, startY]: Pixel, [endX, endY]: Pixel): number {
  const angle = Math.atan2(endY - startY, endX - startX);
  return Math.abs(angle) > Math.PI / 2 ? angle - Math.sign(angle) * Math.PI : angle;
}

/**
 * Where names stand while the map is between one whole zoom level and the next. They keep their places on the ground, so
 * that none jumps while the map is moved.
 */
export function placeNames(town: TownShape[], level: number, widthOf: WidthOf): MapName[] {
  const size = worldSize(level);
  const toPixel = ([x, y]: WorldPoint): Pixel => [x * size, y * size];
  const isShown = (kind: NameKind) => level >= SHOWN[kind][0] && level <= SHOWN[kind][1];
  const take = freeRoom();
  const names: MapName[] = [];

  const writeAt = (kind: NameKind, text: string, at: WorldPoint, below: number) => {
    const [x, y] = toPixel(at);
    const half = widthOf(text, kind) / 2;
    if (take(stepsBetween([x - half, y + below], [x + half, y + below]))) names.push({ kind, text, at, angle: 0 });
  };
  const writeAlong = (kind: NameKind, text: string, points: WorldPoint[]) => {
    for (const [start, end] of stretchesAlong(points.map(toPixel), widthOf(text, kind))) {
      if (!take(stepsBetween(start, end))) continue;
      const [x, y] = between(start, end, 0.5);
      names.push({ kind, text, at: [x / size, y / size], angle: uprightAngle(start, end) });
    }
  };

  // Names that are written first get the room.
  if (isShown('bairro')) for (const { name, at } of bairros(town)) writeAt('bairro', name, at, 0);
  for (const wanted of ['landmark', 'mainRoad', 'street'] as const) {
    if (!isShown(wanted)) continue;
    for (const { kind, name = '', points } of town) {
      if (kind !== wanted) continue;
      if (wanted === 'landmark') writeAt(wanted, name, points[0] as WorldPoint, NAME_BELOW_DOT);
      else writeAlong(wanted, name, points);
    }
  }
  return names;
}
