import { colors, tipografy } from '@/config/theme';
import { housesOn } from './houses';
import { type MapName, NAME_BELOW_DOT, type NameKind, placeNames, worldSize } from './placeNames';
import type { TownShape, WorldPoint } from './townMap';

type View = { middle: WorldPoint; zoom: number; width: number; height: number };
type Pen = CanvasRenderingContext2D;
type ToScreen = (point: WorldPoint) => WorldPoint;

const { montserratMedium, montserratSemiBold, montserratBold } = tipografy.fontFamilies;

export const GROUND = '#F5F3F9';
const AREAS: Partial<Record<TownShape['kind'], string>> = {
  water: '#CFE0F5',
  beach: '#FBF1D9',
  park: '#DDF0D6',
  block: '#EBE6F3',
};
/** From this zoom on a block shows its houses. */
const HOUSES_FROM = 16;
/** Widths in metres, never thinner than so many pixels. */
const ROADS = {
  street: { metres: 9, thinnest: 1.2, fill: colors.white, edge: '#DFD9EA' },
  mainRoad: { metres: 15, thinnest: 2.4, fill: colors.lightVioletThree, edge: '#CDB5EA' },
} as const;
const NAMES: Record<NameKind, { font: string; color: string }> = {
  bairro: { font: `13px ${montserratBold}`, color: '#8A7BA0' },
  landmark: { font: `11px ${montserratSemiBold}`, color: colors.newBrandDarkLight },
  mainRoad: { font: `12px ${montserratSemiBold}`, color: colors.newBrandDarkLittlePurple },
  street: { font: `11px ${montserratMedium}`, color: colors.defaultGray60 },
};
const METRES_ROUND_THE_EQUATOR = 40075017;

function trace(pen: Pen, points: WorldPoint[], toScreen: ToScreen): void {
  pen.beginPath();
  for (const point of points) pen.lineTo(...toScreen(point));
}

function drawRoads(pen: Pen, roads: TownShape[], toScreen: ToScreen, zoom: number): void {
  // Between the tropics a metre is about as long on the map as it is at the equator.
  const pixelsPerMetre = worldSize(zoom) / METRES_ROUND_THE_EQUATOR;
  pen.lineJoin = 'round';
  pen.lineCap = 'round';
  for (const kind of ['street', 'mainRoad'] as const) {
    const { metres, thinnest, fill, edge } = ROADS[kind];
    const width = Math.max(thinnest, metres * pixelsPerMetre);
    // All edges first, so that crossings are open.
    for (const isEdge of [true, false]) {
      pen.strokeStyle = isEdge ? edge : fill;
      pen.lineWidth = isEdge ? width + 1.5 : width;
      for (const road of roads) {
        if (road.kind !== kind) continue;
        trace(pen, road.points, toScreen);
        pen.stroke();
      }
    }
  }
}

function writeName(pen: Pen, { kind, text, angle }: MapName, [x, y]: WorldPoint): void {
  const below = kind === 'landmark' ? NAME_BELOW_DOT : 0;
  pen.save();
  pen.translate(x, y);
  pen.rotate(angle);
  Object.assign(pen, { textAlign: 'center', textBaseline: 'middle', lineWidth: 3, font: NAMES[kind].font });
  pen.strokeStyle = 'rgba(255, 255, 255, 0.9)';
  pen.fillStyle = NAMES[kind].color;
  if (kind === 'landmark') {
    pen.beginPath();
    pen.arc(0, 0, 4, 0, 2 * Math.PI);
    pen.stroke();
    pen.fill();
  }
  pen.strokeText(text, 0, below);
  pen.fillText(text, 0, below);
  pen.restore();
}

export function townPainter(pen: Pen, town: TownShape[]): (view: View) => void {
  const widthOf = (text: string, kind: NameKind) => {
    pen.font = NAMES[kind].font;
    return pen.measureText(text).width;
  };
  const namesByLevel = new Map<number, MapName[]>();
  const housesByBlock = new Map(town.filter(({ kind }) => kind === 'block').map((one) => [one, housesOn(one.points)]));

  return ({ middle, zoom, width, height }) => {
    const size = worldSize(zoom);
    const toScreen: ToScreen = ([x, y]) => [(x - middle[0]) * size + width / 2, (y - middle[1]) * size + height / 2];
    const isInView = ({ box }: TownShape) => {
      const [left, top] = toScreen([box.left, box.top]);
      const [right, bottom] = toScreen([box.right, box.bottom]);
      return right > -20 && bottom > -20 && left < width + 20 && top < height + 20;
    };
    const shapes = town.filter(isInView);

    pen.fillStyle = GROUND;
    pen.fillRect(0, 0, width, height);
    for (const shape of shapes) {
      const color = AREAS[shape.kind];
      if (!color) continue;
      pen.fillStyle = color;
      const houses = zoom >= HOUSES_FROM && housesByBlock.get(shape);
      for (const area of houses || [shape.points]) {
        trace(pen, area, toScreen);
        pen.fill();
      }
    }
    drawRoads(pen, shapes, toScreen, zoom);

    // Placed once for each whole zoom level.
    const level = Math.floor(zoom);
    const names = namesByLevel.get(level) ?? placeNames(town, level, widthOf);
    namesByLevel.set(level, names);
    for (const name of names) writeName(pen, name, toScreen(name.at));
  };
}
