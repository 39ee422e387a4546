import { StyleSheet, View } from 'react-native';
import { Skeleton } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';
import { NAME_HEIGHT, PICTURE_SIZE, TILE_GAP, TILE_HEIGHT } from './measures';

export const TileSkeleton = () => (
  <View style={styles.tile}>
    <View style={styles.card}>
      <Skeleton width="75%" height={NAME_HEIGHT / 3} />
      <Skeleton width="50%" height={NAME_HEIGHT / 3} />
    </View>
    <Skeleton width={PICTURE_SIZE} height={PICTURE_SIZE} borderRadius={PICTURE_SIZE / 2} style={styles.picture} />
  </View>
);

const styles = StyleSheet.create({
  tile: {
    flex: 1,
    paddingTop: PICTURE_SIZE / 2,
    paddingHorizontal: normalizeWidPx(3),
    paddingBottom: TILE_GAP,
  },
  card: {
    alignItems: 'center',
    gap: normalizeWidPx(10),
    height: TILE_HEIGHT - PICTURE_SIZE / 2,
    paddingTop: PICTURE_SIZE / 2 + normalizeWidPx(12),
    borderRadius: normalizeWidPx(10),
    borderWidth: 1,
    borderColor: colors.lightGrayToBorder,
  },
  picture: { position: 'absolute', top: 0, alignSelf: 'center' },
});
