/*
 * Draws a phone whose screen holds a face and a white panel with a button, and beside it a tick
 * and a coin on badges. What is on the screen is a child of the phone and uses its frame; the
 * badges use the scene's coordinates.
 */
import { colors } from '@/config/theme';
import { Circle, Path, Rect, type SvgProps } from '@/platform/drawing';
import { Badge } from './Badge';
import { Face } from './Face';
import { ink } from './ink';
import { Phone } from './Phone';
import { Scene } from './Scene';

/** The bank's app asks on the phone whether to pay. */
export function PaymentSvgNupaySplash(props: SvgProps) {
  // The coin's ring names no centre: it falls on 0, 0, which is the middle of its badge.
  return (
    <Scene {...props}>
      <Phone x={86} y={26} scale={1.06} screenColor={colors.nuPayPurple}>
        <Face x={32} y={34} size={17} color={ink.white} />
        <Rect x={10} y={58} width={44} height={30} rx={6} fill={ink.white} />
        <Rect x={16} y={65} width={22} height={4} rx={2} fill={ink.soft} />
        <Rect x={16} y={74} width={32} height={7} rx={3.5} fill={ink.pink} />
      </Phone>
      <Badge x={160} y={114} radius={19} color={colors.newBrandGreen10}>
        <Path
          d="M-8 0L-2.5 6L8-6"
          fill="none"
          stroke={ink.white}
          strokeLinecap="round"
          strokeLinejoin="round"
          strokeWidth={4.5}
        />
      </Badge>
      <Badge x={66} y={102} radius={13} color={ink.sun}>
        <Circle r={7.5} fill="none" stroke={ink.white} strokeWidth={2.5} />
      </Badge>
    </Scene>
  );
}
