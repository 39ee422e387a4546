/*
 * Draws a calendar page with five marked days, and a clock on a badge over its lower right corner.
 */
import { Path, Rect, Svg, type SvgProps } from '@/platform/drawing';
import { Badge } from './Badge';
import { ink } from './ink';

/** A week's page without a free hour, and a clock that asks for patience. */
export function FullAgendaSvg(props: SvgProps) {
  // The view box is twice the default size, so a stroke of 7 shows as 3.5. The sixth place has no
  // square because the badge covers it.
  return (
    <Svg width={58} height={52} viewBox="0 0 116 104" {...props}>
      <Rect x={8} y={14} width={84} height={82} rx={12} fill={ink.pale} />
      <Path d="M20 14H80A12 12 0 0 1 92 26V38H8V26A12 12 0 0 1 20 14Z" fill={ink.brand} />
      <Path d="M30 6V22M70 6V22" stroke={ink.deep} strokeLinecap="round" strokeWidth={7} />
      <Path d="M20 48H34V60H20ZM43 48H57V60H43ZM66 48H80V60H66ZM20 70H34V82H20ZM43 70H57V82H43Z" fill={ink.soft} />
      <Badge x={86} y={76} radius={22} color={ink.pink}>
        <Path
          d="M0-12V1L8 7"
          fill="none"
          stroke={ink.white}
          strokeLinecap="round"
          strokeLinejoin="round"
          strokeWidth={5}
        />
      </Badge>
    </Svg>
  );
}
