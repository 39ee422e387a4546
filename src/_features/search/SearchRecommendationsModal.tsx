import { ScrollView, StyleSheet } from 'react-native';
import { Icon, Loader, ReloadLine, Text, Touchable } from '@/_components';
import { EmptyState } from '@/catalogue/EmptyState';
import { colors, normalizeWidPx, PAGE_EDGE, touchHeight } from '@/config/theme';
import { Circle, Path, Rect, Svg } from '@/platform/drawing';
import { keyboard } from '@/platform/keyboard';
import { useRecentSearches } from './queries/recentSearches';

type SearchRecommendationsModalProps = { visible: boolean; handleSearch: (search: string) => void };

/** Covers the results while the person may type: what they searched for lately, to be searched again. */
export function SearchRecommendationsModal({ visible, handleSearch }: SearchRecommendationsModalProps) {
  const { data: searches = [], isLoading, isError, refetch } = useRecentSearches(visible);
  if (!visible) return null;
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      {...keyboard.dismissOnDrag}
      style={styles.panel}
      contentContainerStyle={styles.content}
    >
      {isLoading && <Loader />}
      {isError && searches.length === 0 && (
        <ReloadLine text="Não foi possível carregar suas buscas recentes." onReload={refetch} style={styles.failure} />
      )}
      {!isLoading && !isError && searches.length === 0 && <NoSearches />}
      {searches.length > 0 && (
        <>
          <Text role="heading" look="title" style={styles.title}>
            visualizados recentemente
          </Text>
          {searches.map((search, index) => (
            <Touchable key={search + index} onPress={() => handleSearch(search)} style={styles.search}>
              <Icon name="history" size={normalizeWidPx(22)} color={colors.defaultGray70} />
              <Text numberOfLines={1} style={styles.text}>
                {search}
              </Text>
            </Touchable>
          ))}
        </>
      )}
    </ScrollView>
  );
}

const NoSearches = () => (
  <EmptyState
    drawing={<RecentSearchesNotFoundSVG />}
    title={'Você ainda não realizou\nnenhuma busca.'}
    text="Suas buscas recentes ficarão aqui."
    isBelowContent
  />
);

const RecentSearchesNotFoundSVG = () => (
  <Svg width={normalizeWidPx(170)} height={normalizeWidPx(110)} viewBox="0 0 170 110">
    <Rect x={0} y={14} width={124} height={18} rx={9} fill={colors.lightVioletThree} />
    <Rect x={28} y={46} width={142} height={18} rx={9} fill={colors.lightVioletThree} />
    <Rect x={12} y={78} width={116} height={18} rx={9} fill={colors.lightVioletThree} />
    <Circle cx={85} cy={55} r={36} fill={colors.brand20} />
    <Circle cx={85} cy={55} r={25} fill={colors.white} />
    <Path d="M85 40v16l10 7" fill="none" stroke={colors.brand20} strokeWidth={5} strokeLinecap="round" />
  </Svg>
);

const styles = StyleSheet.create({
  panel: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, backgroundColor: colors.white },
  content: { flexGrow: 1, paddingVertical: normalizeWidPx(16) },
  failure: { marginHorizontal: PAGE_EDGE },
  title: { paddingHorizontal: PAGE_EDGE, paddingBottom: normalizeWidPx(8) },
  search: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalizeWidPx(12),
    minHeight: touchHeight(44),
    paddingHorizontal: PAGE_EDGE,
  },
  text: { flex: 1 },
});
