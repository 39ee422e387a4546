import { Face } from '@/_components/svg/Face';
import { ink } from '@/_components/svg/ink';
import { Phone } from '@/_components/svg/Phone';
import { Scene } from '@/_components/svg/Scene';
import { TarvoSign } from '@/_components/svg/TarvoSign';
import { Circle, G, Path, Rect, Svg, type SvgProps } from '@/platform/drawing';

const BUBBLE = 'M20 6H80A16 16 0 0 1 96 22V62A16 16 0 0 1 80 78H48L28 94V78H20A16 16 0 0 1 4 62V22A16 16 0 0 1 20 6Z';
const STAR = 'M0 -10L2.9 -4L9.5 -3.1L4.8 1.5L5.9 8.1L0 5L-5.9 8.1L-4.8 1.5L-9.5 -3.1L-2.9 -4Z';

/** Somebody who speaks well of us. */
export const SmileSvg = (props: SvgProps) => (
  <Svg viewBox="0 0 100 100" {...props}>
    <Path d={BUBBLE} fill={ink.brand} />
    <Face x={50} y={36} size={30} color={ink.white} />
  </Svg>
);

/** The brand's own smile. */
export const SmileLogoSvg = (props: SvgProps) => (
  <Svg viewBox="0 0 288 380" {...props}>
    <TarvoSign color={ink.brand} faceColor={ink.white} />
  </Svg>
);

/** Two who get to know each other. */
export const ConversationSvg = (props: SvgProps) => (
  <Scene {...props}>
    <G transform="translate(48 36) scale(0.95)">
      <Path d={BUBBLE} fill={ink.brand} />
      <Face x={50} y={36} size={28} color={ink.white} />
    </G>
    <G transform="translate(206 66) scale(-0.85 0.85)">
      <Path d={BUBBLE} fill={ink.sun} />
      <Face x={50} y={36} size={28} />
    </G>
  </Scene>
);

/** A phone that hopes to be liked. */
export const LikedPhoneSvg = (props: SvgProps) => (
  <Scene {...props}>
    <Phone x={88} y={32} tilt={-6}>
      <Face x={32} y={56} size={24} />
    </Phone>
    <Path
      d="M172 62C164 46 142 54 150 72C154 82 166 88 172 94C178 88 190 82 194 72C202 54 180 46 172 62Z"
      fill={ink.pink}
    />
  </Scene>
);

/** The same phone among the stars that it asks for. */
export const StarredPhoneSvg = (props: SvgProps) => (
  <Scene {...props}>
    <Phone x={88} y={32} tilt={6}>
      <Face x={32} y={42} size={24} />
      <Rect x={12} y={78} width={40} height={14} rx={7} fill={ink.pale} />
      {[20, 32, 44].map((x) => (
        <Path key={x} d={STAR} fill={ink.sun} transform={`translate(${x} 85) scale(0.5)`} />
      ))}
    </Phone>
    <Path d={STAR} fill={ink.sun} transform="translate(62 74) scale(1.8)" />
    <Path d={STAR} fill={ink.sun} transform="translate(184 62) scale(2.2)" />
    <Circle cx={66} cy={116} r={5} fill={ink.soft} />
  </Scene>
);
