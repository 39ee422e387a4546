/*
 * Draws a folded map with a dashed route, the pin on top of it and a question mark beside its
 * head.
 */
import { Path, type SvgProps } from '@/platform/drawing';
import { ink } from './ink';
import { Pin } from './Pin';
import { Scene } from './Scene';

/** The pin stands on a map and knows no way. */
export function NoAddressSvg(props: SvgProps) {
  // The question mark's dot is a line only 0.1 long; its round caps make it a disc about 6 wide,
  // and without them it would all but vanish.
  return (
    <Scene {...props}>
      <Path d="M58 118L98 104L142 118L184 104V148L142 160L98 148L58 160Z" fill={ink.cream} />
      <Path d="M98 104L142 118V160L98 148Z" fill={ink.shade} />
      <Path
        d="M66 142C84 130 92 138 108 134C126 130 128 142 146 138C160 135 164 126 176 124"
        fill="none"
        stroke={ink.pink}
        strokeDasharray="6 6"
        strokeLinecap="round"
        strokeWidth={3}
      />
      <Pin x={120} y={136} height={104} mood="surprised" />
      <Path
        d="M170 62C170 52 186 52 186 62C186 69 178 68 178 76M178 85V85.1"
        fill="none"
        stroke={ink.sun}
        strokeLinecap="round"
        strokeWidth={6}
      />
    </Scene>
  );
}
