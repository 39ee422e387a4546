import { StyleSheet, View } from 'react-native';
import { Skeleton } from '@/_components';
import { normalizeWidPx } from '@/config/theme';
import { useAppSelector } from '@/store';
import { CATEGORY_NAME_HEIGHT } from './categories/CategoryTile';
import { RoundSkeletons } from './header/RoundSkeletons';
import { SEARCH_HEIGHT, SEARCH_MARGINS } from './header/SearchEntry';
import { SectionTitle } from './header/SectionTitle';
import { SidewaysStrip } from './header/SidewaysStrip';
import { ROUND_ENTRY_NAME_HEIGHT } from './onlinePayment/RoundEntry';
import { COLUMNS, PICTURE_SIZE, ROW_MARGIN, TILE_GAP, TILE_HEIGHT } from './placeGrid/measures';

const ROWS = [0, 1, 2];

/** The home as it is going to be: what arrives takes the place of its block, and nothing moves. */
export function HomeSkeleton() {
  const isOnlinePaymentOffered = useAppSelector(({ layout }) => layout.pagamentoOnlineVisible);
  return (
    <View style={styles.page}>
      <Skeleton width="95%" height={SEARCH_HEIGHT} borderRadius={SEARCH_HEIGHT / 2} style={styles.search} />
      <SidewaysStrip>
        <RoundSkeletons nameHeight={CATEGORY_NAME_HEIGHT} />
      </SidewaysStrip>
      {isOnlinePaymentOffered && (
        <>
          <SectionTitle strong="pagamento" text="online" />
          <SidewaysStrip>
            <RoundSkeletons nameHeight={ROUND_ENTRY_NAME_HEIGHT} />
          </SidewaysStrip>
        </>
      )}
      <SectionTitle strong="estabelecimentos" />
      {ROWS.map((row) => (
        <View key={row} style={styles.row}>
          {COLUMNS.map((column) => (
            <View key={column} style={styles.tile}>
              <Skeleton height={TILE_HEIGHT - PICTURE_SIZE / 2} borderRadius={normalizeWidPx(10)} />
              <Skeleton
                width={PICTURE_SIZE}
                height={PICTURE_SIZE}
                borderRadius={PICTURE_SIZE / 2}
                style={styles.picture}
              />
            </View>
          ))}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  search: { alignSelf: 'center', ...SEARCH_MARGINS },
  row: { flexDirection: 'row', paddingHorizontal: ROW_MARGIN },
  tile: {
    flex: 1,
    alignItems: 'stretch',
    paddingTop: PICTURE_SIZE / 2,
    paddingHorizontal: normalizeWidPx(3),
    paddingBottom: TILE_GAP,
  },
  picture: { position: 'absolute', top: 0, alignSelf: 'center' },
});
