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

/** Pixels of the whole world's side. */
export const worldSize = (zoom: number): number => 256 * 2 ** zoom;

/** From which zoom on names are worth their room, and up to which. */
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

/** Neighbourhoods have no shape of their own: their blocks follow one another. */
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

  const write = (kind: NameKind, text: string, at: WorldPoint, below = 0) => {
    const [x, y] = toPixel(at);
    const half = widthOf(text, kind) / 2;
    if (take(stepsBetween([x - half, y + below], [x + half, y + below]))) names.push({ kind, text, at, angle: 0 });
  };
  if (isShown('bairro')) for (const { name, at } of bairros(town)) write('bairro', name, at);
  if (isShown('landmark'))
    for (const { kind, name = '', points } of town)
      if (kind === 'landmark' && points[0]) write('landmark', name, points[0], NAME_BELOW_DOT);

  const roads = (kind: 'mainRoad' | 'street') => town.filter((shape) => shape.kind === kind && isShown(kind));
  for (const { kind, name: text = '', points } of [...roads('mainRoad'), ...roads('street')]) {
    const line = points.map(toPixel);
    const length = line.slice(1).reduce((sum, point, index) => sum + gap(line[index] as Pixel, point), 0);
    const width = widthOf(text, kind as NameKind);
    if (length < width * 1.2) continue;
    const count = Math.max(1, Math.floor(length / REPEAT_AFTER));
    for (let index = 0; index < count; index++) {
      const middle = ((index + 0.5) * length) / count;
      const start = pointAlong(line, middle - width / 2);
      const end = pointAlong(line, middle + width / 2);
      const [x, y] = between(start, end, 0.5);
      const angle = Math.atan2(end[1] - start[1], end[0] - start[0]);
      const upright = Math.abs(angle) > Math.PI / 2 ? angle - Math.sign(angle) * Math.PI : angle;
      if (take(stepsBetween(start, end)))
        names.push({ kind: kind as NameKind, text, at: [x / size, y / size], angle: upright });
    }
  }
  return names;
}
