import { colors } from '@/config/theme';
import { Path, Rect, Svg } from '@/platform/drawing';

/** A card with a heart for every order. */
export const FidelityCardIcon = ({ size }: { size: number }) => (
  <Svg width={size} height={size} viewBox="0 0 24 24">
    <Rect x={2} y={4.5} width={20} height={15} rx={2.5} fill={colors.defaultGray70} />
    <Path
      d="M7.500 14.500l-2.300-2.300a1.500 1.500 0 0 1 2.300-1.900 1.500 1.500 0 0 1 2.300 1.900ZM16.500 14.500l-2.300-2.300a1.500 1.500 0 0 1 2.300-1.900 1.500 1.500 0 0 1 2.300 1.900Z"
      fill={colors.white}
    />
  </Svg>
);
