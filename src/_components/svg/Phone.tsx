/*
 * Draws a phone as a frame for other drawings: its children lie over the screen and its gloss, and
 * move, grow and turn with it.
 */
import type { ReactNode } from 'react';
import { G, Path, Rect } from '@/platform/drawing';
import { ink } from './ink';

type PhoneProps = {
  /** Upper left corner. */
  x: number;
  y: number;
  /** How many times larger than 64 by 124. */
  scale?: number;
  /**
   * In degrees around the phone's middle.
   */
  tilt?: number;
  screenColor?: string;
  /** Drawn on the screen, whose middle is at 32, 62. */
  children?: ReactNode;
};

export function Phone({ x, y, scale = 1, tilt = 0, screenColor = ink.white, children }: PhoneProps) {
  // Nothing clips the children. To stay on the screen they have to keep between 4 and 60 across
  // and 4 and 120 down.
  return (
    <G transform={`translate(${x} ${y}) scale(${scale}) rotate(${tilt} 32 62)`}>
      <Rect x={0} y={0} width={64} height={124} rx={12} fill={ink.deep} />
      <Rect x={4} y={4} width={56} height={116} rx={8.5} fill={screenColor} />
      <Rect x={24} y={8} width={16} height={4} rx={2} fill={ink.deep} />
      <Path d="M38 4H51.5A8.5 8.5 0 0 1 60 12.5V111.5A8.5 8.5 0 0 1 51.5 120H14Z" fill={ink.shade} opacity={0.5} />
      {children}
    </G>
  );
}
