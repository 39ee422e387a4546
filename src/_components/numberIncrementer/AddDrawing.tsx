import { colors } from '@/config/theme';
import { Circle, Path, Svg } from '@/platform/drawing';

export function AddDrawing() {
  return (
    <Svg width={27} height={27} viewBox="0 0 27 27">
      <Circle cx={13.5} cy={13.5} r={13.5} fill={colors.white} />
      <Path
        d="M12 7.5a1.5 1.5 0 0 1 3 0V12h4.5a1.5 1.5 0 0 1 0 3H15v4.5a1.5 1.5 0 0 1-3 0V15H7.5a1.5 1.5 0 0 1 0-3H12z"
        fill={colors.brand20}
      />
    </Svg>
  );
}
