import { StyleSheet } from 'react-native';
import Svg, { Defs, Path, Pattern, Rect } from 'react-native-svg';
import { colors } from '@/config/theme';

const TILE = 120;

/** Streets without end, for whatever stands on a map. */
export const MapBackground = () => (
  <Svg aria-hidden width="100%" height="100%" style={StyleSheet.absoluteFill}>
    <Defs>
      <Pattern id="streets" width={TILE} height={TILE} patternUnits="userSpaceOnUse">
        <Rect width={TILE} height={TILE} fill={colors.verySoftGray} />
        <Path d="M66 12H108V46H66Z" fill="#E3F1DC" />
        <Path d="M12 74C20 66 34 66 42 74V108H12Z" fill="#DDEBF7" />
        <Path d={`M0 60H${TILE}M54 0V${TILE}M0 20L54 34M54 92L${TILE} 78`} stroke={colors.white} strokeWidth={8} />
        <Path d={`M84 60V${TILE}M0 116H54`} stroke={colors.white} strokeWidth={4} />
      </Pattern>
    </Defs>
    <Rect width="100%" height="100%" fill="url(#streets)" />
  </Svg>
);
