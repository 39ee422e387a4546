/*
 * Draws the bare pin, its tip on the view box's lower edge.
 */
import { Svg, type SvgProps } from '@/platform/drawing';
import { Pin } from './Pin';

export function MapPinSvg(props: SvgProps) {
  return (
    <Svg width={29} height={40} viewBox="0 0 80 110" {...props}>
      <Pin x={40} y={110} height={110} />
    </Svg>
  );
}
