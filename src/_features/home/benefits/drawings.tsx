import { colors, normalizeWidPx } from '@/config/theme';
import { Circle, Path, Rect, Svg } from '@/platform/drawing';

const SMALL = normalizeWidPx(38);

/** A card with a mark for every order. */
export const FidelityCardIcon = () => (
  <Svg width={SMALL} height={SMALL} viewBox="0 0 38 38" aria-hidden>
    <Rect x={2} y={7} width={34} height={24} rx={4} fill={colors.brand20} />
    {[9, 19, 29].map((x) => (
      <Circle key={x} cx={x} cy={15} r={3} fill={x === 29 ? colors.newBrandLightPurple : colors.white} />
    ))}
    <Path d="M7 24h24" stroke={colors.white} strokeWidth={2.5} strokeLinecap="round" />
  </Svg>
);

/** A calendar with a clock. */
export const PlaceSvgSchedule = () => (
  <Svg width={normalizeWidPx(48)} height={normalizeWidPx(48)} viewBox="0 0 48 48" aria-hidden>
    <Rect x={4} y={8} width={34} height={32} rx={5} fill={colors.white} />
    <Path d="M4 13a5 5 0 0 1 5-5h24a5 5 0 0 1 5 5v5H4z" fill={colors.newBrandYellow} />
    <Path d="M13 4v8M29 4v8" stroke={colors.white} strokeWidth={3} strokeLinecap="round" />
    <Circle cx={35} cy={35} r={11} fill={colors.newBrandRed} stroke={colors.white} strokeWidth={2} />
    <Path d="M35 29v6l4 3" fill="none" stroke={colors.white} strokeWidth={2.5} strokeLinecap="round" />
  </Svg>
);
