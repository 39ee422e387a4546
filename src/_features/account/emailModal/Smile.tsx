import { Badge } from '@/_components/svg/Badge';
import { Face } from '@/_components/svg/Face';
import { ink } from '@/_components/svg/ink';
import { normalizeWidPx } from '@/config/theme';
import { Svg } from '@/platform/drawing';

export function Smile({ isBig = false }: { isBig?: boolean }) {
  const size = normalizeWidPx(isBig ? 110 : 64);
  return (
    <Svg width={size} height={size} viewBox="0 0 64 64">
      <Badge x={32} y={32} radius={28} color={ink.sun}>
        <Face x={0} y={-4} size={24} />
      </Badge>
    </Svg>
  );
}
