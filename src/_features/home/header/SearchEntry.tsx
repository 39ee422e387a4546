import { StyleSheet } from 'react-native';
import { Icon, Text, Touchable } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';
import { navigate } from '@/services/navigation';
import { Routes } from '@/services/navigation/routes';

export const SEARCH_HEIGHT = normalizeWidPx(45);
export const SEARCH_MARGINS = { marginTop: normalizeWidPx(20), marginBottom: normalizeWidPx(8) };

const openSearch = () => navigate(Routes.searchScreen, { comesFromFakeInput: true, isSearchIconSecondTap: false });

/** Looks like a field; the search tab has the real one. */
export function SearchEntry() {
  return (
    <Touchable onPress={openSearch} style={styles.bar}>
      <Text numberOfLines={1}>O que você quer hoje?</Text>
      <Icon name="search" size={normalizeWidPx(22)} color={colors.brand20} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: SEARCH_HEIGHT,
    ...SEARCH_MARGINS,
    marginHorizontal: '2.5%',
    paddingHorizontal: normalizeWidPx(14),
    borderRadius: SEARCH_HEIGHT / 2,
    borderWidth: 1,
    borderColor: colors.defaultGray10,
  },
});
