import { Path, Svg, type SvgProps } from '@/platform/drawing';
import { ink } from './ink';

export function WarningSVG(props: SvgProps) {
  return (
    <Svg width={72} height={64} viewBox="0 0 72 64" {...props}>
      <Path d="M31 6A6 6 0 0 1 41 6L69 54A6 6 0 0 1 64 62H8A6 6 0 0 1 3 54Z" fill={ink.sun} />
      <Path d="M38 3.500A6 6 0 0 1 41 6L69 54A6 6 0 0 1 64 62H44C58 56 52 30 38 3.500Z" fill={ink.shade} />
      <Path d="M36 22V39M36 50V50.100" stroke={ink.white} strokeLinecap="round" strokeWidth={7} />
    </Svg>
  );
}
