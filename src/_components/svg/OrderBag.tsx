/*
 * Draws one shopping bag and makes six pictures of an order's state from it, which differ in the
 * colour and sign of the badge alone. Each sets its badge after the caller's props, so a caller
 * can change size and the like but not the badge.
 */
import { Ellipse, Path, Rect, type SvgProps } from '@/platform/drawing';
import { Badge } from './Badge';
import { ink } from './ink';
import { Scene } from './Scene';

/**
 * `sign` is path data around 0, 0, the badge's middle. It is stroked and not filled, so it has to
 * consist of lines.
 */
type OrderBagProps = SvgProps & { badge: { color: string; sign: string } };

/** The bag of an order. Its badge says whether it will arrive. */
const OrderBag = ({ badge, ...svg }: OrderBagProps) => (
  <Scene {...svg}>
    <Path d="M96 62V48A22 22 0 0 1 140 48V62" fill="none" stroke={ink.deep} strokeLinecap="round" strokeWidth={6} />
    <Path d="M76 58H160L170 144A12 12 0 0 1 158 156H78A12 12 0 0 1 66 144Z" fill={ink.brand} />
    <Path d="M132 58H160L170 144A12 12 0 0 1 158 156H120C142 130 142 88 132 58Z" fill={ink.shade} />
    <Ellipse cx={96} cy={76} rx={4} ry={4} fill={ink.white} opacity={0.8} />
    <Ellipse cx={140} cy={76} rx={4} ry={4} fill={ink.white} opacity={0.8} />
    <Rect x={92} y={100} width={52} height={34} rx={8} fill={ink.white} opacity={0.92} />
    <Path d="M100 112H136M100 122H122" stroke={ink.soft} strokeLinecap="round" strokeWidth={5} />
    <Badge x={170} y={134} radius={24} color={badge.color}>
      <Path
        d={badge.sign}
        fill="none"
        stroke={ink.white}
        strokeLinecap="round"
        strokeLinejoin="round"
        strokeWidth={5.5}
      />
    </Badge>
  </Scene>
);

/**
 * A tick.
 */
export const OrderPlacedSvg = (props: SvgProps) => (
  <OrderBag {...props} badge={{ color: ink.leaf, sign: 'M-9 0L-3 7L9-7' }} />
);

/**
 * A cross.
 */
export const ErrorCartSVG = (props: SvgProps) => (
  <OrderBag {...props} badge={{ color: ink.pink, sign: 'M-7-7L7 7M7-7L-7 7' }} />
);

/**
 * An arrow to the right above one to the left. Two pictures share it, and only the colour tells
 * them apart.
 */
const SWAP = 'M-11-4H10L5-9M11 4H-10L-5 9';

export const OrderNeedsChangesSVG = (props: SvgProps) => <OrderBag {...props} badge={{ color: ink.sun, sign: SWAP }} />;

export const OrderExchangesMadeSVG = (props: SvgProps) => (
  <OrderBag {...props} badge={{ color: ink.leaf, sign: SWAP }} />
);

/**
 * The hands of a clock, which meet at 0, 1.
 */
export const OrderExchangeTimeEndedSVG = (props: SvgProps) => (
  <OrderBag {...props} badge={{ color: ink.pink, sign: 'M0-11V1L8 6' }} />
);

/**
 * A minus sign.
 */
export const ProductsCanceledSVG = (props: SvgProps) => (
  <OrderBag {...props} badge={{ color: ink.pink, sign: 'M-9 0H9' }} />
);
