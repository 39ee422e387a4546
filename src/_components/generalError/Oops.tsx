import Svg, { type SvgProps } from 'react-native-svg';

export function Oops(props: SvgProps) {
  return <Svg width={126} height={57} viewBox="0 0 126 57" {...props} />;
}
