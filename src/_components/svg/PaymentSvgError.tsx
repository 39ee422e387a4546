/*
 * Draws the card of `PaymentSvgConfirmed` with a cross on its badge.
 */
import { Path, type SvgProps } from '@/platform/drawing';
import { Badge } from './Badge';
import { BankCard } from './BankCard';
import { ink } from './ink';
import { Scene } from './Scene';

export function PaymentSvgError(props: SvgProps) {
  // Two straight lines enclose no area, so the cross needs no word about its fill.
  return (
    <Scene {...props}>
      <BankCard x={62} y={56} scale={0.98} tilt={-8} />
      <Badge x={168} y={120} radius={22} color={ink.pink}>
        <Path d="M-7-7L7 7M7-7L-7 7" stroke={ink.white} strokeLinecap="round" strokeWidth={5} />
      </Badge>
    </Scene>
  );
}
