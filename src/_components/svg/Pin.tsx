/*
 * Draws a map pin with a shaded side and a face on a white disc.
 */
import { Circle, G, Path } from '@/platform/drawing';
import { Face } from './Face';
import { ink } from './ink';

type PinProps = {
  /** The tip. */
  x: number;
  y: number;
  /**
   * From tip to top. The outline is 110 high, so 55 halves it.
   */
  height: number;
  mood?: 'happy' | 'sad' | 'surprised' | 'asleep';
};

/**
 * The tip is 0, 0 and the head lies above it at negative y, so scaling never moves the tip.
 */
const OUTLINE = 'M0 0C-6 0-9-5-13-11C-26-30-40-46-40-70A40 40 0 1 1 40-70C40-46 26-30 13-11C9-5 6 0 0 0Z';

/** The map pin that gives the brand its face. */
export function Pin({ x, y, height, mood }: PinProps) {
  return (
    <G transform={`translate(${x} ${y}) scale(${height / 110})`}>
      <Path d={OUTLINE} fill={ink.brand} />
      <Path
        d="M0 0C6 0 9-5 13-11C26-30 40-46 40-70A40 40 0 0 0 8-109C30-92 32-60 18-38C10-24 2-14 0 0Z"
        fill={ink.shade}
      />
      <Circle cx={0} cy={-70} r={28} fill={ink.white} />
      <Face x={0} y={-74} size={24} mood={mood} />
    </G>
  );
}
