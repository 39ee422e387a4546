/*
 * Draws a bank card from plain shapes in a frame of 120 by 76. Only the outer group places, scales
 * and tilts it, so the inner numbers hold for any size.
 */
import { Circle, G, Path, Rect } from '@/platform/drawing';
import { ink } from './ink';

type BankCardProps = {
  /** Upper left corner. */
  x: number;
  y: number;
  /** How many times larger than 120 by 76. */
  scale?: number;
  /**
   * In degrees around the card's middle, so `x` and `y` are the corner as it lies before the tilt.
   */
  tilt?: number;
  color?: string;
};

export function BankCard({ x, y, scale = 1, tilt = 0, color = ink.brand }: BankCardProps) {
  // The starts 12, 36 and 60 give three groups of four dots. No sum of start and dot occurs twice,
  // so it can be the key.
  return (
    <G transform={`translate(${x} ${y}) scale(${scale}) rotate(${tilt} 60 38)`}>
      <Rect x={0} y={0} width={120} height={76} rx={10} fill={color} />
      <Path d="M84 0H110A10 10 0 0 1 120 10V66A10 10 0 0 1 110 76H40C70 60 88 34 84 0Z" fill={ink.shade} />
      <Rect x={12} y={14} width={20} height={15} rx={3.5} fill={ink.sun} />
      <Path d="M12 21.5H32M22 14V29" stroke={ink.deep} strokeOpacity={0.35} strokeWidth={1.2} />
      {[12, 36, 60].map((start) =>
        [0, 5, 10, 15].map((dot) => (
          <Circle key={start + dot} cx={start + dot + 2} cy={44} r={1.7} fill={ink.white} opacity={0.85} />
        )),
      )}
      <Rect x={12} y={56} width={38} height={5} rx={2.5} fill={ink.white} opacity={0.6} />
      <Circle cx={94} cy={59} r={8} fill={ink.pink} />
      <Circle cx={104} cy={59} r={8} fill={ink.sun} opacity={0.9} />
    </G>
  );
}
