import { StyleSheet, View } from 'react-native';
import { Shimmer } from '@/_components';
import { COLUMNS, ROW_MARGIN } from './measures';
import { TileSkeleton } from './TileSkeleton';

type PlacesLoadingSkeletonProps = { rows?: number };

/** Stands where the grid's next places will be. */
export const PlacesLoadingSkeleton = ({ rows = 3 }: PlacesLoadingSkeletonProps) => (
  <Shimmer>
    {Array.from({ length: rows }, (_, row) => (
      <View key={row} style={styles.row}>
        {Array.from({ length: COLUMNS }, (_, column) => (
          <TileSkeleton key={column} />
        ))}
      </View>
    ))}
  </Shimmer>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingHorizontal: ROW_MARGIN },
});
