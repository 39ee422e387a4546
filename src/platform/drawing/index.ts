export {
  Circle,
  Defs,
  Ellipse,
  G,
  LinearGradient,
  Path,
  Pattern,
  Rect,
  Stop,
  Svg,
  type SvgProps,
} from 'react-native-svg';
