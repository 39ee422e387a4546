/*
 * Draws a plug at the left and a socket at the right, each with a cable and a sad face, and sparks
 * over the gap between them. Later shapes cover earlier ones, so the order counts: cables and pins
 * run under the bodies, the shade lies on its body, and the face on both.
 */
import { G, Path, Rect, type SvgProps } from 'react-native-svg';
import { Face } from './Face';
import { ink } from './ink';
import { Scene } from './Scene';

/** Plug and socket have lost each other. */
export function ConnectionErrorSvg(props: SvgProps) {
  // The pins at y 84 and 104 point at the holes, which span 80 to 87 and 101 to 108. Whoever moves
  // one half up or down has to move the other.
  return (
    <Scene {...props}>
      <G fill="none" strokeLinecap="round" strokeWidth={6}>
        <Path d="M8 132C30 138 30 94 56 94" stroke={ink.deep} />
        <Path d="M184 94C210 94 210 138 232 132" stroke={ink.pink} />
      </G>
      <Path d="M96 84H108M96 104H108" stroke={ink.sun} strokeLinecap="round" strokeWidth={6} />
      <Path
        d="M62 68H88A10 10 0 0 1 98 78V110A10 10 0 0 1 88 120H62A14 14 0 0 1 48 106V82A14 14 0 0 1 62 68Z"
        fill={ink.brand}
      />
      <Path d="M98 94V110A10 10 0 0 1 88 120H62A14 14 0 0 1 48 106V104C66 112 86 108 98 94Z" fill={ink.shade} />
      <Face x={72} y={90} size={18} mood="sad" color={ink.white} />
      <Path
        d="M152 68H178A14 14 0 0 1 192 82V106A14 14 0 0 1 178 120H152A10 10 0 0 1 142 110V78A10 10 0 0 1 152 68Z"
        fill={ink.pink}
      />
      <Path d="M192 94V106A14 14 0 0 1 178 120H152A10 10 0 0 1 142 110V104C160 112 180 108 192 94Z" fill={ink.shade} />
      <Rect x={142} y={80} width={9} height={7} rx={2} fill={ink.deep} />
      <Rect x={142} y={101} width={9} height={7} rx={2} fill={ink.deep} />
      <Face x={170} y={90} size={18} mood="sad" color={ink.white} />
      <Path d="M120 62V50M108 66L101 57M132 66L139 57" stroke={ink.sun} strokeLinecap="round" strokeWidth={4.5} />
    </Scene>
  );
}
