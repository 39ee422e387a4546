/*
 * Draws a cloud with a shaded side and, if asked, a face.
 */
import { G, Path } from 'react-native-svg';
import { Face } from './Face';
import { ink } from './ink';

type CloudProps = {
  /** The middle of its lower edge. */
  x: number;
  y: number;
  /** How many times larger than 110 by 70. */
  scale?: number;
  /**
   * Left out, the cloud has no face at all.
   */
  mood?: 'happy' | 'sad' | 'surprised' | 'asleep';
};

export function Cloud({ x, y, scale = 1, mood }: CloudProps) {
  // The outline rests on y 0, so a larger scale lets the cloud grow upwards and sideways while its
  // lower edge stays.
  return (
    <G transform={`translate(${x} ${y}) scale(${scale})`}>
      <Path d="M-34 0A21 21 0 0 1-39-41A28 28 0 0 1 10-54A24 24 0 0 1 42-36A18.5 18.5 0 0 1 37 0Z" fill={ink.soft} />
      <Path d="M10-54A24 24 0 0 1 42-36A18.5 18.5 0 0 1 37 0H-16C14-4 30-22 10-54Z" fill={ink.shade} />
      {mood ? <Face x={0} y={-26} size={26} mood={mood} /> : null}
    </G>
  );
}
