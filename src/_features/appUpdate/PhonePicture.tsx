import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { colors } from '@/config/theme';

/** A phone with a fresh version on its screen. */
export const PhonePicture = ({ height }: { height: number }) => (
  <Svg width={height * 0.7} height={height} viewBox="0 0 140 200">
    <Rect x="14" y="4" width="112" height="192" rx="20" fill={colors.brandDark} />
    <Rect x="22" y="14" width="96" height="172" rx="12" fill={colors.lightVioletThree} />
    <Rect x="54" y="19" width="32" height="5" rx="2.5" fill={colors.brandDark} />
    <Circle cx="70" cy="92" r="32" fill={colors.newBrand} />
    <Path
      d="M70 108V78m-13 12 13-13 13 13"
      stroke={colors.white}
      strokeWidth="8"
      strokeLinecap="round"
      strokeLinejoin="round"
      fill="none"
    />
    <Rect x="40" y="142" width="60" height="8" rx="4" fill={colors.newBrandYellow} />
    <Rect x="50" y="158" width="40" height="8" rx="4" fill={colors.white} />
  </Svg>
);
