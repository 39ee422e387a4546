import { useId } from 'react';
import { colors, normalizeWidPx } from '@/config/theme';
import { Defs, LinearGradient, Path, Rect, Stop, Svg } from '@/platform/drawing';

const SIZE = normalizeWidPx(28);

/** The stamp of a full card. */
export function FidelityCardItemGradientCheck() {
  // Each drawing needs a name of its own for its gradient: a browser looks names up in the whole page.
  const id = useId();
  return (
    <Svg width={SIZE} height={SIZE} viewBox="0 0 20 20">
      <Defs>
        <LinearGradient id={id} x1={0} y1={0} x2={1} y2={1}>
          <Stop offset={0} stopColor={colors.newBrandRed} />
          <Stop offset={1} stopColor={colors.brand20} />
        </LinearGradient>
      </Defs>
      <Rect width={20} height={20} rx={4.5} fill={`url(#${id})`} />
      <Path
        d="M5.5 10.500l3.200 3.200 6-6.600"
        fill="none"
        stroke={colors.white}
        strokeLinecap="round"
        strokeLinejoin="round"
        strokeWidth={2}
      />
    </Svg>
  );
}
