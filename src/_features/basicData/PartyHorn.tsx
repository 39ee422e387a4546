import { ink } from '@/_components/svg/ink';
import { normalizeWidPx } from '@/config/theme';
import { Circle, Path, Svg } from '@/platform/drawing';

export const PartyHorn = () => (
  <Svg width={normalizeWidPx(40)} height={normalizeWidPx(40)} viewBox="0 0 40 40">
    <Path d="M3 37L13 13L27 27Z" fill={ink.sun} strokeLinejoin="round" />
    <Path d="M8.200 24.600L15.400 31.800L10.600 33.800L6.200 29.400Z" fill={ink.pink} />
    <Path d="M3 37L20 20L27 27Z" fill={ink.shade} />
    <Path d="M13 13C11.500 16 24 28.500 27 27C28.500 25.500 14.500 11.500 13 13Z" fill={ink.deep} />
    <Path
      d="M21 18C22 13 19 11 21 6M23 20C27 16 30 20 36 16"
      fill="none"
      stroke={ink.brand}
      strokeLinecap="round"
      strokeWidth={2.2}
    />
    <Circle cx={12} cy={6} r={2} fill={ink.pink} />
    <Circle cx={29} cy={9} r={2.4} fill={ink.sun} />
    <Circle cx={35} cy={26} r={2} fill={ink.brand} />
    <Circle cx={35} cy={5} r={1.6} fill={ink.pink} />
  </Svg>
);
