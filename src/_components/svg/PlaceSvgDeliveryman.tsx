/*
 * Draws a tiny courier in a single colour. `fill` is taken out of the props and handed to each
 * shape, because the outlined ones need it as their stroke; the rest goes to the `Svg`.
 */
import { Circle, Path, Svg, type SvgProps } from '@/platform/drawing';
import { ink } from './ink';

/** A courier on a scooter, plain enough for a line of text. */
export function PlaceSvgDeliveryman({ fill = ink.brand, ...svg }: SvgProps) {
  // The wheels are rings: radius 2 with a stroke of 1.8 leaves a hole of radius 1.1.
  return (
    <Svg width={24} height={24} viewBox="0 0 24 24" {...svg}>
      <Circle cx={12.6} cy={4} r={2.7} fill={fill} />
      <Path d="M1.6 5.4H7.4A1.2 1.2 0 0 1 8.6 6.6V11.8H0.4V6.6A1.2 1.2 0 0 1 1.6 5.4Z" fill={fill} />
      <Path
        d="M10.6 9.4C10.8 8 12.6 7.4 13.8 8.4L16.2 10.6H18.2M11 10L10.6 14.2H14.4L13.8 18M16.6 6.6H18.4L20.4 15.4"
        fill="none"
        stroke={fill}
        strokeLinecap="round"
        strokeLinejoin="round"
        strokeWidth={2}
      />
      <Path d="M0.8 17.8C0.8 15 3 13.2 5.8 13.2H9.4V16.4H17V18.6H8.6A3.2 3.2 0 0 0 2.4 18.6H0.8Z" fill={fill} />
      <Circle cx={5.5} cy={19.2} r={2} fill="none" stroke={fill} strokeWidth={1.8} />
      <Circle cx={20.2} cy={19.2} r={2} fill="none" stroke={fill} strokeWidth={1.8} />
    </Svg>
  );
}
