import { G, Path } from '@/platform/drawing';
import { ink } from './ink';

export type LogoColors = {
  color?: string;
  /** Of eyes and smile. */
  faceColor?: string;
};

/** A map pin that smiles, 288 wide and 380 high. */
export function TarvoSign({
  color = ink.white,
  faceColor = ink.brand,
  transform,
}: LogoColors & { transform?: string }) {
  return (
    <G transform={transform}>
      <Path
        d="M144 380C126 380 114 364 101 345C58 282 0 228 0 144A144 144 0 1 1 288 144C288 228 230 282 187 345C174 364 162 380 144 380Z"
        fill={color}
      />
      <Path
        d="M94 92A19 23 0 1 1 94 138A19 23 0 1 1 94 92ZM194 92A19 23 0 1 1 194 138A19 23 0 1 1 194 92ZM76 166C72 158 79 150 88 153C124 163 164 163 200 153C209 150 216 158 212 166C200 200 174 218 144 218C114 218 88 200 76 166Z"
        fill={faceColor}
      />
    </G>
  );
}
