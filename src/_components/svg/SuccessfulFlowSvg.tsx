import { Circle, G, Path, Rect, type SvgProps } from '@/platform/drawing';
import { ink } from './ink';
import { Phone } from './Phone';
import { Scene } from './Scene';

/** A message on its way from a phone, and the person who sent it. */
export const SuccessfulFlowSvg = (props: SvgProps) => (
  <Scene {...props}>
    <Phone x={64} y={30} tilt={-5}>
      <Rect x={12} y={26} width={30} height={14} rx={7} fill={ink.pale} />
      <Rect x={20} y={46} width={32} height={14} rx={7} fill={ink.brand} />
      <Rect x={12} y={66} width={24} height={14} rx={7} fill={ink.pale} />
    </Phone>
    <G>
      <Path
        d="M112 34H150A10 10 0 0 1 160 44V58A10 10 0 0 1 150 68H128L116 78V68H112A10 10 0 0 1 102 58V44A10 10 0 0 1 112 34Z"
        fill={ink.sun}
      />
      <Path
        d="M121 51L128.500 58.500L142 45"
        fill="none"
        stroke={ink.white}
        strokeLinecap="round"
        strokeLinejoin="round"
        strokeWidth={5}
      />
    </G>
    <G>
      <Path d="M146 158C146 128 154 112 170 112C186 112 194 128 194 158Z" fill={ink.brand} />
      <Path d="M170 112C186 112 194 128 194 158H178C182 140 180 122 170 112Z" fill={ink.shade} />
      <Path d="M152 124C142 128 134 122 128 112" fill="none" stroke={ink.brand} strokeLinecap="round" strokeWidth={9} />
      <Circle cx={127} cy={110} r={5} fill="#C98A62" />
      <Rect x={165} y={102} width={10} height={14} rx={5} fill="#B97A54" />
      <Circle cx={170} cy={92} r={14} fill="#C98A62" />
      <Path
        d="M155 94C152 76 164 72 172 74C184 74 188 84 185 98C183 92 180 88 176 86C170 88 162 87 158 86C156 88 156 91 155 94Z"
        fill="#3B3346"
      />
      <Circle cx={165} cy={93} r={1.5} fill="#3B3346" />
      <Circle cx={174} cy={93} r={1.5} fill="#3B3346" />
      <Path d="M166 98C168 101 172 101 174 98" fill="none" stroke="#3B3346" strokeLinecap="round" strokeWidth={1.5} />
    </G>
  </Scene>
);
