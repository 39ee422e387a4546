import type { ReactNode } from 'react';
import { Circle, Ellipse, Path, Svg, type SvgProps } from '@/platform/drawing';
import { ink } from './ink';

type SceneProps = SvgProps & { children: ReactNode };

/** The stage of every illustration: a soft cloud of colour, a floor and a few sparks. */
export function Scene({ children, ...svg }: SceneProps) {
  return (
    <Svg width={240} height={180} viewBox="0 0 240 180" {...svg}>
      <Path
        d="M38 126C14 106 18 66 46 52C58 22 104 8 134 24C166 10 208 32 212 68C236 92 222 132 190 138C160 152 70 152 38 126Z"
        fill={ink.mist}
      />
      <Path
        d="M56 118C40 98 46 70 70 62C84 38 122 30 144 44C172 36 196 58 192 84C204 106 188 128 164 130C134 140 78 138 56 118Z"
        fill={ink.pale}
      />
      <Ellipse cx={120} cy={158} rx={74} ry={7} fill={ink.pale} />
      <Path d="M38 44L41 51L48 54L41 57L38 64L35 57L28 54L35 51Z" fill={ink.sun} />
      <Path d="M204 30L206 35L211 37L206 39L204 44L202 39L197 37L202 35Z" fill={ink.pink} />
      <Circle cx={214} cy={112} r={3.5} fill={ink.soft} />
      <Circle cx={26} cy={96} r={2.5} fill={ink.blush} />
      {children}
    </Svg>
  );
}
