import { StyleSheet, View } from 'react-native';
import { colors, normalizeWidPx } from '@/config/theme';
import { NAME_HEIGHT, PICTURE_SIZE, TILE_GAP, TILE_HEIGHT } from './measures';

/** Made of plain views, since a whole screen of these is drawn before the first place shows. */
export const TileSkeleton = () => (
  <View style={styles.tile}>
    <View style={styles.card}>
      <View style={[styles.block, styles.name]} />
      <View style={[styles.block, styles.delivery]} />
    </View>
    <View style={[styles.block, styles.picture]} />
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
  block: { height: NAME_HEIGHT / 3, borderRadius: normalizeWidPx(8), backgroundColor: colors.defaultGray30 },
  name: { width: '75%' },
  delivery: { width: '50%' },
  picture: {
    position: 'absolute',
    top: 0,
    alignSelf: 'center',
    width: PICTURE_SIZE,
    height: PICTURE_SIZE,
    borderRadius: PICTURE_SIZE / 2,
  },
});
