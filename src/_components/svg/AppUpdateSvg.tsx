/*
 * Draws a tilted phone with a face and a progress bar, which turn with it, and an upward arrow on
 * a badge.
 */
import { Path, type SvgProps } from '@/platform/drawing';
import { Badge } from './Badge';
import { Face } from './Face';
import { ink } from './ink';
import { Phone } from './Phone';
import { Scene } from './Scene';

export function AppUpdateSvg(props: SvgProps) {
  // The badge comes after the phone, because later shapes cover earlier ones and it overlaps the
  // right edge. The bar is filled for 26 of its 36.
  return (
    <Scene {...props}>
      <Phone x={86} y={24} scale={1.08} tilt={-6}>
        <Face x={32} y={50} size={22} />
        <Path d="M14 88H50" stroke={ink.pale} strokeLinecap="round" strokeWidth={7} />
        <Path d="M14 88H40" stroke={ink.brand} strokeLinecap="round" strokeWidth={7} />
      </Phone>
      <Badge x={166} y={56} radius={19} color={ink.pink}>
        <Path
          d="M0 8.500V-7.500M-6.5-1.500L0-8L6.5-1.5"
          fill="none"
          stroke={ink.white}
          strokeLinecap="round"
          strokeLinejoin="round"
          strokeWidth={4.5}
        />
      </Badge>
    </Scene>
  );
}
