/*
 * Draws the pin with a helmet on, a striped barrier at its right and a tool at its left. The
 * helmet has coordinates of its own, so it must be moved by hand when the pin changes its place or
 * height.
 */
import { G, Path, Rect, type SvgProps } from '@/platform/drawing';
import { ink } from './ink';
import { Pin } from './Pin';
import { Scene } from './Scene';

/** The pin has put on its helmet and closed the road for two minutes. */
export function MaintenanceSvg(props: SvgProps) {
  // A height of 112 above the tip at 154 puts the pin's top at y 42 and its eyes near 79. The brim
  // ends at 71, just clear of them.
  return (
    <Scene {...props}>
      <Pin x={106} y={154} height={112} mood="happy" />
      <Path d="M68 66C68 34 144 34 144 66Z" fill={ink.sun} />
      <Path d="M114 43C140 45 144 56 144 66H118C120 56 119 49 114 43Z" fill={ink.shade} />
      <Path d="M99 42.500H113V60H99Z" fill={ink.white} opacity={0.5} />
      <Rect x={60} y={63} width={92} height={8} rx={4} fill={ink.sun} />
      <G transform="translate(150 112)">
        <Path d="M8 20V44M48 20V44" stroke={ink.deep} strokeLinecap="round" strokeWidth={5} />
        <Rect x={0} y={0} width={56} height={22} rx={5} fill={ink.white} />
        <Path d="M8 0H20L10 22H0V17ZM32 0H44L34 22H22Z" fill={ink.pink} />
        <Path d="M56 0V17A5 5 0 0 1 51 22H46L56 0Z" fill={ink.pink} />
      </G>
      <Path
        d="M40 150L60 122M58 112A10 10 0 1 0 70 121L63 122L59 118Z"
        fill={ink.deep}
        stroke={ink.deep}
        strokeLinecap="round"
        strokeLinejoin="round"
        strokeWidth={6}
      />
    </Scene>
  );
}
