/*
 * Draws a shop at the left, a dashed line, and a sad pin on the far side of it, with a cross on a
 * badge above.
 */
import { Path, type SvgProps } from '@/platform/drawing';
import { Badge } from './Badge';
import { ink } from './ink';
import { Pin } from './Pin';
import { Scene } from './Scene';

/** The pin stands beyond the line up to which deliveries go. */
export function PlaceDeliveryNotAllowedSVG(props: SvgProps) {
  // The size stands before the props, so a caller's own size wins. The awning's lower edge is four
  // half circles, each 16 wide, from x 98 back to 34.
  return (
    <Scene width={160} height={120} {...props}>
      <Path d="M40 156V104H92V156Z" fill={ink.cream} />
      <Path
        d="M34 104L42 84H90L98 104A8 8 0 0 1 82 104A8 8 0 0 1 66 104A8 8 0 0 1 50 104A8 8 0 0 1 34 104Z"
        fill={ink.pink}
      />
      <Path d="M58 156V128A8 8 0 0 1 74 128V156Z" fill={ink.deep} />
      <Path
        d="M116 92C132 108 132 140 118 158"
        fill="none"
        stroke={ink.brand}
        strokeDasharray="5 8"
        strokeLinecap="round"
        strokeWidth={4}
      />
      <Pin x={172} y={154} height={96} mood="sad" />
      <Badge x={140} y={60} radius={18} color={ink.pink}>
        <Path d="M-6-6L6 6M6-6L-6 6" stroke={ink.white} strokeLinecap="round" strokeWidth={5} />
      </Badge>
    </Scene>
  );
}
