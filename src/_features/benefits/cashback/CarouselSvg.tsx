import type { ReactNode } from 'react';
import { colors, normalizeWidPx } from '@/config/theme';
import { Circle, G, Path, Rect, Svg } from '@/platform/drawing';

const { brand20, lightVioletThree, lightPurple, newBrandRed, newBrandDarkYellow, gold, white, brandDark } = colors;

const Scene = ({ children }: { children: ReactNode }) => (
  <Svg width={normalizeWidPx(240)} height={normalizeWidPx(200)} viewBox="0 0 240 200" aria-hidden>
    <Path d="M34 158C2 128 14 66 62 40s118-22 146 16 18 92-14 108-130 16-160-6z" fill={lightVioletThree} />
    {children}
  </Svg>
);

const Coin = ({ x, y, scale = 1 }: { x: number; y: number; scale?: number }) => (
  <G transform={`translate(${x} ${y}) scale(${scale})`}>
    <Circle r={20} fill={newBrandDarkYellow} />
    <Circle r={15} fill={gold} />
    <Path
      d="M5-5C3.6-8 1.5-8.5-.5-8.500c-3 0-5.5 1.5-5.5 4C-6 1-.2-1 3-.5 6 2 5.5 8 0 8-3 8-5 6.5-6 4.500M0-11.500v3M0 8v3"
      fill="none"
      stroke={white}
      strokeWidth={3}
      strokeLinecap="round"
    />
  </G>
);

/** A shop with coins. */
export const CarouselSvgOne = () => (
  <Scene>
    <Rect x={70} y={88} width={100} height={74} rx={4} fill={white} />
    <Rect x={82} y={106} width={34} height={30} rx={3} fill={lightPurple} />
    <Rect x={128} y={106} width={28} height={56} rx={3} fill={brand20} />
    <Circle cx={149} cy={136} r={2.5} fill={white} />
    <Path
      d="M70 58h100l12 32a12 12 0 0 1-22.4 0 12 12 0 0 1-22.4 0h-34.400a12 12 0 0 1-22.4 0 12 12 0 0 1-22.4 0z"
      fill={newBrandRed}
    />
    <Path d="M96 58h20l-2 32a11 11 0 0 1-22 0zM136 58h18l8 32a11 11 0 0 1-22 0z" fill={white} opacity={0.85} />
    <Rect x={56} y={160} width={128} height={6} rx={3} fill={brandDark} />
    <Coin x={52} y={128} scale={0.9} />
    <Coin x={194} y={56} scale={1.1} />
  </Scene>
);

const Phone = ({ children }: { children: ReactNode }) => (
  <>
    <Rect x={82} y={26} width={78} height={146} rx={12} fill={brandDark} />
    <Rect x={88} y={36} width={66} height={122} rx={5} fill={white} />
    {children}
  </>
);

/** A phone in which an order was paid. */
export const CarouselSvgTwo = () => (
  <Scene>
    <Phone>
      <Circle cx={121} cy={74} r={20} fill={brand20} />
      <Path
        d="m112 74 7 7 12-13"
        fill="none"
        stroke={white}
        strokeWidth={5}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
      <Rect x={98} y={106} width={46} height={6} rx={3} fill={lightPurple} />
      <Rect x={104} y={118} width={34} height={6} rx={3} fill={lightPurple} />
      <Rect x={98} y={134} width={46} height={14} rx={7} fill={newBrandRed} />
    </Phone>
    <Coin x={184} y={110} scale={1.2} />
    <Coin x={60} y={72} scale={0.8} />
  </Scene>
);

/** A purse that fills. */
export const CarouselSvgThree = () => (
  <Scene>
    <Coin x={98} y={58} />
    <Coin x={140} y={46} scale={1.2} />
    <Path d="M60 84a12 12 0 0 1 12-12h92a12 12 0 0 1 12 12v70a12 12 0 0 1-12 12H72a12 12 0 0 1-12-12z" fill={brand20} />
    <Path d="M60 90h116v10H60z" fill={brandDark} opacity={0.35} />
    <Path d="M142 112h42v28h-42a14 14 0 0 1 0-28z" fill={newBrandRed} />
    <Circle cx={146} cy={126} r={5} fill={white} />
  </Scene>
);

/** A switch that is turned on. */
export const CarouselSvgFour = () => (
  <Svg width={normalizeWidPx(120)} height={normalizeWidPx(110)} viewBox="0 0 120 110" aria-hidden>
    <Circle cx={60} cy={55} r={52} fill={lightVioletThree} />
    <Rect x={20} y={36} width={80} height={40} rx={20} fill={brand20} />
    <Coin x={80} y={56} scale={0.85} />
  </Svg>
);
