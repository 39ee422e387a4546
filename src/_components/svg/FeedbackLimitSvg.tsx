import { Path, type SvgProps } from '@/platform/drawing';
import { Face } from './Face';
import { ink } from './ink';
import { Scene } from './Scene';

/** A message that has to wait until tomorrow. */
export const FeedbackLimitSvg = (props: SvgProps) => (
  <Scene {...props}>
    <Path
      d="M74 36H168A18 18 0 0 1 186 54V104A18 18 0 0 1 168 122H118L94 144V122H74A18 18 0 0 1 56 104V54A18 18 0 0 1 74 36Z"
      fill={ink.brand}
    />
    <Face x={121} y={72} size={44} mood="asleep" color={ink.white} />
  </Scene>
);
