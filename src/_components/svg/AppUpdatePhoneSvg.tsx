/*
 * Draws a phone with a face and a progress bar, and an upward arrow on a badge over its right
 * edge. Face and bar are children of the phone, so they use its frame of 64 by 124 and grow with
 * it; badge and specks use the view box.
 */
import { Circle, Path, Svg, type SvgProps } from '@/platform/drawing';
import { Badge } from './Badge';
import { Face } from './Face';
import { ink } from './ink';
import { Phone } from './Phone';

/** A phone that looks forward to its new version. */
export function AppUpdatePhoneSvg(props: SvgProps) {
  // The bar's track runs from x 14 to 50 and its filled part to 38: 24 of 36, two thirds.
  return (
    <Svg width={150} height={190} viewBox="0 0 150 190" {...props}>
      <Phone x={31} y={8} scale={1.4} screenColor={ink.pale}>
        <Face x={32} y={50} size={24} />
        <Path d="M14 92H50" stroke={ink.white} strokeLinecap="round" strokeWidth={7} />
        <Path d="M14 92H38" stroke={ink.brand} strokeLinecap="round" strokeWidth={7} />
      </Phone>
      <Badge x={122} y={52} radius={20} color={ink.pink}>
        <Path
          d="M0 9V-8M-7-1.500L0-8.500L7-1.5"
          fill="none"
          stroke={ink.white}
          strokeLinecap="round"
          strokeLinejoin="round"
          strokeWidth={4.5}
        />
      </Badge>
      <Path d="M16 40L19 48L27 51L19 54L16 62L13 54L5 51L13 48Z" fill={ink.sun} />
      <Circle cx={18} cy={120} r={4} fill={ink.soft} />
      <Circle cx={136} cy={118} r={3} fill={ink.sun} />
    </Svg>
  );
}
