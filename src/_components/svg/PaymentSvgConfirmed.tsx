/*
 * Draws a tilted bank card with a tick on a badge. Card and badge lie exactly as in
 * `PaymentSvgError`, so one picture can replace the other without a jump.
 */
import { Path, type SvgProps } from '@/platform/drawing';
import { Badge } from './Badge';
import { BankCard } from './BankCard';
import { ink } from './ink';
import { Scene } from './Scene';

export const PaymentSvgConfirmed = (props: SvgProps) => (
  <Scene {...props}>
    <BankCard x={62} y={56} scale={0.98} tilt={-8} />
    <Badge x={168} y={120} radius={22} color={ink.leaf}>
      <Path
        d="M-8 0L-3 6L8-6"
        fill="none"
        stroke={ink.white}
        strokeLinecap="round"
        strokeLinejoin="round"
        strokeWidth={5}
      />
    </Badge>
  </Scene>
);
