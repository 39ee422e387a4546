import { type DimensionValue, StyleSheet, View } from 'react-native';
import { BackNavigationBar, Shimmer } from '@/_components';
import { colors, normalizeWidPx, tipografy, WIDTH_SCREEN_PERCENT } from '@/config/theme';
import type { PlaceRecord } from '@/records';

type PlaceSkeletonProps = {
  /** What the list that led here knew of the place. */
  place: Partial<PlaceRecord>;
  /** Takes the place of the step back in the navigator. */
  handleGoBack?: () => void;
};

/** The whole page of a place, until its record has loaded. */
export const PlaceSkeleton = ({ place, handleGoBack }: PlaceSkeletonProps) => (
  <View aria-busy aria-label="Carregando" style={styles.page}>
    <BackNavigationBar barTitle={place.nomeExibicao} chevronDirection="left" onChevronPress={handleGoBack} />
    <Shimmer>
      <PlaceSkeletonHeader />
      <PlaceSkeletonCard />
      <PlaceSkeletonTarvoDesconto />
      <PlaceSkeletonProducts />
    </Shimmer>
  </View>
);

const PlaceSkeletonHeader = () => (
  <View style={styles.header}>
    <View style={styles.ends}>
      <Box width={px(18)} />
      <Box width={px(86)} />
    </View>
    <Box width={px(152)} />
    <Box width={px(159)} />
    <Box width={px(257)} />
  </View>
);

const PlaceSkeletonCard = () => (
  <View style={styles.card}>
    <View style={styles.ends}>
      <View style={styles.cardLines}>
        {(['63%', '50%', '50%', '90%'] as const).map((width, line) => (
          <Box key={line} width={width} height={tipografy.sizeTitle02} />
        ))}
      </View>
      <Box width={px(110)} height={px(110)} borderRadius={px(55)} />
    </View>
    <View style={styles.ends}>
      <Box width={WIDTH_SCREEN_PERCENT(40)} />
      <Box width={WIDTH_SCREEN_PERCENT(34)} />
    </View>
  </View>
);

const TILES_IN_SIGHT = 4;

/** A carousel of products that is still to come. */
export const PlaceSkeletonTarvoDesconto = () => (
  <View style={styles.carousel}>
    <View style={styles.ends}>
      <Box width={px(123)} />
      <Box width={px(108)} />
    </View>
    <View style={styles.tiles}>
      {Array.from({ length: TILES_IN_SIGHT }, (_, tile) => (
        <Box key={tile} width={px(99)} height={px(180)} />
      ))}
    </View>
  </View>
);

type PlaceSkeletonProductsProps = { scheme?: 'two' };

export const PlaceSkeletonProducts = ({ scheme }: PlaceSkeletonProductsProps) => (
  <View style={styles.products}>
    <Box width={px(123)} />
    <View style={styles.product}>
      <Box width={px(69)} height={px(85)} />
      <View style={styles.productLines}>
        {scheme === 'two' ? (
          <Box width="100%" />
        ) : (
          <View style={styles.lines}>
            <Box width={px(200)} />
            <Box width={px(100)} />
          </View>
        )}
        <Box width={px(scheme === 'two' ? 130 : 100)} />
      </View>
    </View>
  </View>
);

const px = normalizeWidPx;
const LINE_GAP = 4;

type BoxProps = { width: DimensionValue; height?: number; borderRadius?: number };

/** A plain view, since a whole page of these has to show at once when a place is pressed. */
const Box = ({ width, height = px(21), borderRadius = px(6) }: BoxProps) => (
  <View style={[styles.box, { width, height, borderRadius }]} />
);

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden', backgroundColor: colors.white },
  box: { backgroundColor: colors.defaultGray10 },
  ends: { flexDirection: 'row', justifyContent: 'space-between' },
  lines: { gap: LINE_GAP },
  header: { gap: LINE_GAP, padding: px(16), paddingBottom: px(16) + LINE_GAP, backgroundColor: colors.sutil },
  card: { gap: px(16), margin: px(8), padding: px(12), borderRadius: px(18), backgroundColor: colors.sutil },
  cardLines: { flex: 1, gap: px(13) },
  carousel: { gap: px(12), paddingVertical: px(12), paddingHorizontal: px(16) },
  tiles: { flexDirection: 'row', gap: px(8) },
  products: { gap: px(12), paddingHorizontal: px(16), paddingTop: px(12) },
  product: {
    flexDirection: 'row',
    gap: px(12),
    paddingBottom: px(12),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.defaultGray10,
  },
  productLines: { flex: 1, justifyContent: 'space-between' },
});
