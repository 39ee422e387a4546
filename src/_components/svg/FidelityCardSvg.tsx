import { G, Path, Rect, type SvgProps } from '@/platform/drawing';
import { Face } from './Face';
import { ink } from './ink';
import { Scene } from './Scene';

const STAMPS = [0, 1, 2, 3, 4, 5];

type FidelityCardSvgProps = SvgProps & {
  /** How many of the six stamps are there; with all of them the card is pleased. */
  stamps?: number;
};

/** A stamp card on its way to a present. */
export const FidelityCardSvg = ({ stamps = 4, ...svg }: FidelityCardSvgProps) => (
  <Scene {...svg}>
    <Rect x={60} y={50} width={132} height={88} rx={12} fill={ink.soft} transform="rotate(7 126 94)" />
    <G transform="rotate(-5 118 96)">
      <Rect x={50} y={48} width={136} height={94} rx={12} fill={ink.brand} />
      <Face x={118} y={70} size={24} color={ink.white} mood={stamps > 0 ? 'happy' : 'surprised'} />
      {STAMPS.map((stamp) => (
        <G key={stamp} transform={`translate(${64 + stamp * 19} 104)`}>
          <Rect width={14} height={20} rx={4} fill={stamp < stamps ? ink.sun : ink.shine} />
          {stamp < stamps && (
            <Path d="M3.500 10.500l3 3 4.500-6" fill="none" stroke={ink.white} strokeLinecap="round" strokeWidth={2} />
          )}
        </G>
      ))}
    </G>
  </Scene>
);
