import { StyleSheet, View } from 'react-native';
import { Text, Touchable } from '@/_components';
import { SearchInput } from '@/catalogue/search/SearchInput';
import { colors, normalizeWidPx, PAGE_EDGE } from '@/config/theme';
import type { PlaceRecord } from '@/records';
import { openPlaceSearch, seeAllCategories } from '../marketNavigation';

/** On a market's page: looks like its search, and leads there. */
export const MarketSearchRow = ({ place }: { place: PlaceRecord }) => {
  const placeholder = `Buscar produto em ${place.nomeExibicao}`;
  return (
    <View style={styles.block}>
      <Touchable aria-label={placeholder} onPress={() => openPlaceSearch(place)}>
        <View aria-hidden pointerEvents="none">
          <SearchInput editable={false} placeholder={placeholder} focusable={false} />
        </View>
      </Touchable>
      <Touchable hitSlop={4} onPress={() => seeAllCategories(place)} style={styles.pill}>
        <View style={styles.bars}>
          {[12, 8, 4].map((width) => (
            <View key={width} style={[styles.bar, { width: normalizeWidPx(width) }]} />
          ))}
        </View>
        <Text look="label" face="montserratSemiBold" color="brand20">
          ver todas as categorias
        </Text>
      </Touchable>
    </View>
  );
};

const PILL_HEIGHT = normalizeWidPx(36);

const styles = StyleSheet.create({
  block: { gap: normalizeWidPx(12), paddingTop: normalizeWidPx(8), paddingHorizontal: PAGE_EDGE },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: normalizeWidPx(8),
    height: PILL_HEIGHT,
    paddingHorizontal: normalizeWidPx(16),
    borderRadius: PILL_HEIGHT / 2,
    borderWidth: 1,
    borderColor: colors.brand20,
  },
  bars: { alignItems: 'center', gap: 2 },
  bar: { height: 2, borderRadius: 1, backgroundColor: colors.brand20 },
});
