import { StyleSheet, View } from 'react-native';
import { Skeleton } from '@/_components';
import { ROW_MARGIN } from '@/catalogue/places/measures';
import { TileSkeleton } from '@/catalogue/places/TileSkeleton';
import { useAppSelector } from '@/store';
import { CATEGORY_NAME_HEIGHT } from './categories/CategoryTile';
import { SEARCH_HEIGHT, SEARCH_MARGINS } from './header/SearchEntry';
import { SectionTitle } from './header/SectionTitle';
import { StripSkeleton } from './header/StripSkeleton';
import { ROUND_ENTRY_NAME_HEIGHT } from './onlinePayment/RoundEntry';

const ROWS = [0, 1, 2];
const COLUMNS = [0, 1, 2];

/** The home as it is going to be: what arrives takes the place of its block, and nothing moves. */
export function HomeSkeleton() {
  const isOnlinePaymentOffered = useAppSelector(({ layout }) => layout.pagamentoOnlineVisible);
  return (
    <View style={styles.page}>
      <Skeleton width="95%" height={SEARCH_HEIGHT} borderRadius={SEARCH_HEIGHT / 2} style={styles.search} />
      <StripSkeleton nameHeight={CATEGORY_NAME_HEIGHT} />
      {isOnlinePaymentOffered && (
        <>
          <SectionTitle strong="pagamento" text="online" />
          <StripSkeleton nameHeight={ROUND_ENTRY_NAME_HEIGHT} />
        </>
      )}
      <SectionTitle strong="estabelecimentos" />
      {ROWS.map((row) => (
        <View key={row} style={styles.row}>
          {COLUMNS.map((column) => (
            <TileSkeleton key={column} />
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
});
