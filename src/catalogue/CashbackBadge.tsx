import { colors } from '@/config/theme';
import { Path, Svg } from '@/platform/drawing';

type CashbackBadgeProps = { size: number };

const SEAL =
  'M12 1.8A3.4 3.4 0 0 1 18 3.7A3.4 3.4 0 0 1 21.7 8.8A3.4 3.4 0 0 1 21.7 15.2A3.4 3.4 0 0 1 18 20.3A3.4 3.4 0 0 1 12 22.2A3.4 3.4 0 0 1 6 20.3A3.4 3.4 0 0 1 2.3 15.2A3.4 3.4 0 0 1 2.3 8.8A3.4 3.4 0 0 1 6 3.7A3.4 3.4 0 0 1 12 1.8Z';
const DOLLAR =
  'M15.2 8.8C14.7 7.8 13.5 7.2 12.1 7.2C10.3 7.2 9 8.1 9 9.5C9 12.8 15.4 11 15.4 14.4C15.4 15.9 14 16.8 12.1 16.8C10.5 16.8 9.2 16.1 8.7 15M12.1 5.5V7.2M12.1 16.8V18.5';

/** Marks whatever gives part of its price back. */
export const CashbackBadge = ({ size }: CashbackBadgeProps) => (
  <Svg width={size} height={size} viewBox="0 0 24 24" aria-hidden>
    <Path d={SEAL} fill={colors.newBrandRed} />
    <Path d={DOLLAR} fill="none" stroke={colors.white} strokeLinecap="round" strokeLinejoin="round" strokeWidth={1.8} />
  </Svg>
);
