import Svg, { type SvgProps } from 'react-native-svg';
import { type LogoColors, TarvoSign } from './TarvoSign';

export function TarvoMark({ color, faceColor, ...svg }: SvgProps & LogoColors) {
  return (
    <Svg width={72} height={95} viewBox="0 0 288 380" {...svg}>
      <TarvoSign color={color} faceColor={faceColor} />
    </Svg>
  );
}
