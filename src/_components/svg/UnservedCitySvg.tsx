import { G, Path, type SvgProps } from '@/platform/drawing';
import { ink } from './ink';
import { Pin } from './Pin';
import { Scene } from './Scene';

/** A town to which the pin is still on its way. */
export function UnservedCitySvg(props: SvgProps) {
  return (
    <Scene {...props}>
      <G fill={ink.soft}>
        <Path d="M118 156V92L138 78L158 92V156Z" />
        <Path d="M176 156V104H208V156Z" />
      </G>
      <Path d="M138 78L158 92V156H146V92Z" fill={ink.shade} />
      <Path d="M146 156V112H186V156Z" fill={ink.cream} />
      <Path d="M140 114L166 94L192 114Z" fill={ink.pink} />
      <Path d="M160 156V136A6 6 0 0 1 172 136V156Z" fill={ink.deep} />
      <G fill={ink.sun}>
        <Path d="M126 100H134V110H126ZM126 118H134V128H126Z" />
        <Path d="M192 114H200V122H192ZM192 130H200V138H192Z" />
      </G>
      <Path
        d="M66 156C84 146 92 164 112 156"
        fill="none"
        stroke={ink.brand}
        strokeDasharray="5 7"
        strokeLinecap="round"
        strokeWidth={3}
      />
      <Pin x={62} y={154} height={88} />
    </Scene>
  );
}
