import type { ReactNode } from 'react';
import { Circle, G, Path } from '@/platform/drawing';
import { ink } from './ink';

type BadgeProps = {
  /** The middle. */
  x: number;
  y: number;
  radius: number;
  color: string;
  /** Drawn around 0, 0. */
  children?: ReactNode;
};

/** A round thing with some volume: a coin, a seal, a button. */
export function Badge({ x, y, radius: r, color, children }: BadgeProps) {
  return (
    <G transform={`translate(${x} ${y})`}>
      <Circle r={r + 3} fill={ink.white} />
      <Circle r={r} fill={color} />
      <Path d={`M0 ${-r}A${r} ${r} 0 0 1 0 ${r}A${r * 1.4} ${r * 1.4} 0 0 0 0 ${-r}Z`} fill={ink.shade} />
      {children}
    </G>
  );
}
