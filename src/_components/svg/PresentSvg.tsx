/*
 * Draws a present with box, lid, ribbon, bow and face, laid one over the other.
 */
import { Path, Rect, type SvgProps } from '@/platform/drawing';
import { Face } from './Face';
import { ink } from './ink';
import { Scene } from './Scene';

/**
 * Ribbon, bow and face all share the middle line x 120, so they have to move together.
 */
export const PresentSvg = (props: SvgProps) => (
  <Scene {...props}>
    <Rect x={78} y={84} width={84} height={70} rx={8} fill={ink.brand} />
    <Rect x={70} y={66} width={100} height={24} rx={7} fill={ink.deep} />
    <Path d="M112 66H128V154H112Z" fill={ink.pink} />
    <Path
      d="M120 64C104 66 86 56 92 44C98 34 116 44 120 62C124 44 142 34 148 44C154 56 136 66 120 64Z"
      fill="none"
      stroke={ink.pink}
      strokeWidth={7}
    />
    <Face x={120} y={114} size={26} color={ink.white} />
  </Scene>
);
