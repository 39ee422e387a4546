import splash from '@/assets/animations/splash.json';
import { START_LOGO_SIZE } from '@/config/theme';

/** The logo's drawing, which is as wide as its box and stands in the middle of it. */
const DRAWING = { width: 195, height: 77 };

/**
 * The two parts of the logo that the animation moves, by the names of their layers: where in the drawing each has its
 * anchor, and the scale of its picture there.
 */
const PLACES: Record<string, { x: number; y: number; scale: number }> = {
  'Simbolo Gráfico .png': { x: 24.2, y: 69.8, scale: 0.168 },
  'logotipo.png': { x: 52.4, y: 38.6, scale: 0.271 },
};

type KeyFrames = { k: { s: number[] }[] };
type Layer = { nm: string; ks: { p: KeyFrames; s: KeyFrames } };

const beginningWith = ({ k: [first, ...others], ...rest }: KeyFrames, s: number[]): KeyFrames => ({
  ...rest,
  k: [{ ...first, s }, ...others],
});

type Area = {
  width: number;
  height: number;
  /** How far above the area's middle the logo's middle is. */
  rise: number;
};

/**
 * The animation for an area of that size, which it fills. The logo that shows before it has the same size on every
 * phone, so the first key frames are moved to where that logo stands.
 */
export function startPictureIn({ width, height, rise }: Area): object {
  const { w, h } = splash;
  const point = 1 / Math.max(width / w, height / h);
  const unit = (START_LOGO_SIZE / DRAWING.width) * point;
  const layers = (splash.layers as unknown as Layer[]).map((layer) => {
    const place = PLACES[layer.nm];
    if (!place) return layer;
    const x = w / 2 + (place.x - DRAWING.width / 2) * unit;
    const y = h / 2 - rise * point + (place.y - DRAWING.height / 2) * unit;
    const scale = 100 * place.scale * unit;
    const { p, s } = layer.ks;
    return { ...layer, ks: { ...layer.ks, p: beginningWith(p, [x, y, 0]), s: beginningWith(s, [scale, scale, 100]) } };
  });
  return { ...splash, layers };
}
