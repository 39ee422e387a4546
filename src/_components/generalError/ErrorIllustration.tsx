import Svg, { type SvgProps } from 'react-native-svg';

export function ErrorIllustration(props: SvgProps) {
  return <Svg width={242} height={188} viewBox="0 0 242 188" {...props} />;
}
