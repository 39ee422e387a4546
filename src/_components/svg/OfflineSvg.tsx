/*
 * Draws a sleeping cloud with two signal arcs and a dot below it, crossed out by a slanted stroke.
 */
import { Circle, G, Path, type SvgProps } from 'react-native-svg';
import { Cloud } from './Cloud';
import { ink } from './ink';
import { Scene } from './Scene';

/** The cloud sleeps, and no wave reaches the ground. */
export function OfflineSvg(props: SvgProps) {
  // The slanted stroke follows arcs and dot so that it lies over them. The last path is two
  // letters Z, 10 and 8 wide, for the sleep.
  return (
    <Scene {...props}>
      <Cloud x={118} y={112} scale={1.25} mood="asleep" />
      <G fill="none" stroke={ink.brand} strokeLinecap="round" strokeWidth={5}>
        <Path d="M100 132C112 122 128 122 140 132" opacity={0.35} />
        <Path d="M109 142C116 136.5 124 136.5 131 142" />
      </G>
      <Circle cx={120} cy={151} r={3.5} fill={ink.brand} />
      <Path d="M96 156L146 118" stroke={ink.pink} strokeLinecap="round" strokeWidth={5} />
      <Path
        d="M168 40H178L168 52H178M184 24H192L184 34H192"
        fill="none"
        stroke={ink.deep}
        strokeLinecap="round"
        strokeLinejoin="round"
        strokeWidth={3}
      />
    </Scene>
  );
}
