import { View } from 'react-native';
import { Skeleton } from '@/_components';
import { normalizeWidPx } from '@/config/theme';
import { SidewaysStrip } from './SidewaysStrip';

const ENTRIES = Array.from({ length: 10 }, (_, index) => index);
const SIZE = normalizeWidPx(70);

/** A strip that is being loaded, with room for the name below each entry. */
export const StripSkeleton = ({ nameHeight }: { nameHeight: number }) => (
  <SidewaysStrip>
    {ENTRIES.map((entry) => (
      <View key={entry} style={{ paddingBottom: nameHeight }}>
        <Skeleton width={SIZE} height={SIZE} borderRadius={SIZE / 2} />
      </View>
    ))}
  </SidewaysStrip>
);
