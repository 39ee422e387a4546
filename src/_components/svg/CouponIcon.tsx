/*
 * Draws a small ticket in the given colour, with a white percent sign on it.
 */
import { colors } from '@/config/theme';
import { Path, Svg } from '@/platform/drawing';

/**
 * These set the outer box alone. The view box stays 35 by 31, so other proportions leave room
 * around the ticket and don't stretch it.
 */
type CouponIconProps = { width?: number; height?: number; color?: string };

/** A ticket with a percentage on it. */
export const CouponIcon = ({ width = 35, height = 31, color = colors.brand20 }: CouponIconProps) => (
  <Svg width={width} height={height} viewBox="0 0 35 31">
    <Path
      d="M5 6.5h25a2.5 2.5 0 0 1 2.5 2.5v3.4a3.2 3.2 0 0 0 0 6.2V22a2.5 2.5 0 0 1-2.5 2.5H5A2.5 2.5 0 0 1 2.5 22v-3.4a3.2 3.2 0 0 0 0-6.2V9A2.5 2.5 0 0 1 5 6.5Z"
      fill={color}
    />
    <Path
      d="m21.6 11.2-8.2 8.6M14.4 13.4a1.3 1.3 0 1 0 0-2.6 1.3 1.3 0 0 0 0 2.6ZM20.6 20.2a1.3 1.3 0 1 0 0-2.6 1.3 1.3 0 0 0 0 2.6Z"
      fill="none"
      stroke={colors.white}
      strokeLinecap="round"
      strokeWidth={1.9}
    />
  </Svg>
);
