/*
 * Draws two bank cards over a flat shadow, tilted apart; the one drawn last lies in front.
 */
import { Ellipse, Svg, type SvgProps } from '@/platform/drawing';
import { BankCard } from './BankCard';
import { ink } from './ink';

export function CreditCardSVG(props: SvgProps) {
  return (
    <Svg width={180} height={124} viewBox="0 0 180 124" {...props}>
      <Ellipse cx={90} cy={117} rx={62} ry={5} fill={ink.pale} />
      <BankCard x={36} y={12} tilt={8} color={ink.soft} />
      <BankCard x={28} y={20} tilt={-6} />
    </Svg>
  );
}
