/*
 * Draws two tickets of one outline, fanned out; the front one carries a tear line, a face and a
 * percent sign.
 */
import { G, Path, type SvgProps } from '@/platform/drawing';
import { Face } from './Face';
import { ink } from './ink';
import { Scene } from './Scene';

/**
 * It measures 130 by 72, with a half circle cut from each short side between y 24 and 48. Both
 * groups turn it around its middle, 65, 36, which has to follow a change of size.
 */
const TICKET =
  'M10 0H120A10 10 0 0 1 130 10V24A12 12 0 0 0 130 48V62A10 10 0 0 1 120 72H10A10 10 0 0 1 0 62V48A12 12 0 0 0 0 24V10A10 10 0 0 1 10 0Z';

/** A coupon that waits to be used. */
export function CouponSvg(props: SvgProps) {
  return (
    <Scene {...props}>
      <G transform="translate(66 48) rotate(10 65 36)">
        <Path d={TICKET} fill={ink.soft} />
      </G>
      <G transform="translate(56 62) rotate(-7 65 36)">
        <Path d={TICKET} fill={ink.brand} />
        <Path d="M92 6V66" stroke={ink.white} strokeDasharray="5 6" strokeLinecap="round" strokeWidth={2.5} />
        <Face x={48} y={34} size={24} color={ink.white} />
        <Path
          d="M104 48L118 24M106 30A3 3 0 1 0 106 24A3 3 0 0 0 106 30ZM116 48A3 3 0 1 0 116 42A3 3 0 0 0 116 48Z"
          fill="none"
          stroke={ink.sun}
          strokeLinecap="round"
          strokeWidth={3}
        />
      </G>
    </Scene>
  );
}
