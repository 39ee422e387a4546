import { View } from 'react-native';
import { Skeleton } from '@/_components';
import { normalizeWidPx } from '@/config/theme';

const BLOCKS = Array.from({ length: 10 }, (_, index) => index);
const SIZE = normalizeWidPx(70);

/** Ten entries of a strip that is being loaded, each with room for the name below it. */
export const RoundSkeletons = ({ nameHeight }: { nameHeight: number }) => (
  <>
    {BLOCKS.map((block) => (
      <View key={block} style={{ paddingBottom: nameHeight }}>
        <Skeleton width={SIZE} height={SIZE} borderRadius={SIZE / 2} />
      </View>
    ))}
  </>
);
