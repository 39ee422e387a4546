import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type ToggleSide, TopTabsToggle } from '@/_components';
import { AddressMissing } from '@/catalogue/EmptyState';
import { useListAddress } from '@/catalogue/listAddress';
import { SearchInput, type SearchInputHandle } from '@/catalogue/search/SearchInput';
import { colors, normalizeWidPx, PAGE_EDGE } from '@/config/theme';
import { NavigationBarComponent, StatusBarComponent } from '@/legacy-components';
import { AnalyticsAdapter } from '@/services/analytics';
import { useRouteParams } from '@/services/navigation';
import { Routes } from '@/services/navigation/routes';
import { useAppDispatch } from '@/store';
import { showGeneralErrorModal } from '@/store/actions/noticeActions';
import { SHORTEST_TERM } from './queries/search';
import { useResultPress } from './resultPress';
import { SearchRecommendationsModal } from './SearchRecommendationsModal';
import { SearchTabPlaces } from './SearchTabPlaces';
import { SearchTabProducts } from './SearchTabProducts';

const PAUSE = 600;

/** Finds places and products at the delivery address. */
export function SearchScreen() {
  const params = useRouteParams(Routes.searchScreen);
  const dispatch = useAppDispatch();
  const address = useListAddress();
  const searchInput = useRef<SearchInputHandle>(null);
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [text, setText] = useState('');
  const [searchTerm, setSearchTerm] = useState('');
  const [isPanelVisible, setIsPanelVisible] = useState(true);
  const [shownTab, setShownTab] = useState<ToggleSide>('first');
  const [isDebouncing, setIsDebouncing] = useState(false);
  const navigateToPlace = useResultPress(searchTerm);

  // A new address clears the results, which were found for the one before.
  const addressKey = JSON.stringify(address);
  const [searchedAt, setSearchedAt] = useState(addressKey);
  if (searchedAt !== addressKey) {
    setSearchedAt(addressKey);
    setSearchTerm('');
    setIsPanelVisible(true);
    // Without an address there are no tabs. When they return they begin with the first one.
    if (!address) setShownTab('first');
  }

  useEffect(() => () => clearTimeout(pause.current), []);

  useEffect(() => {
    const { comesFromFakeInput = false, isSearchIconSecondTap = false } = params;
    if (!isSearchIconSecondTap) {
      AnalyticsAdapter.registerEvent('busca_geral_foco', {
        where: comesFromFakeInput ? 'TELA_INICIAL' : 'TAB_BAR_ICON',
      });
    }
    if (comesFromFakeInput || isSearchIconSecondTap) searchInput.current?.input?.focus();
  }, [params]);

  const handleSearch = (typed: string, isTypingOn = false) => {
    clearTimeout(pause.current);
    setIsDebouncing(false);
    const term = typed.trim();
    if (term.length < SHORTEST_TERM) {
      dispatch(showGeneralErrorModal('Por favor, insira ao menos 2 caracteres válidos.'));
      return;
    }
    setSearchTerm(term);
    setIsPanelVisible(false);
    // While the person types, the field keeps the blank after a word: the next word follows it.
    if (isTypingOn) return;
    setText(term);
    searchInput.current?.input?.blur();
  };

  const searchAfterPause = (typed: string) => {
    clearTimeout(pause.current);
    pause.current = setTimeout(() => {
      setIsDebouncing(false);
      if (typed.length >= SHORTEST_TERM) handleSearch(typed, true);
    }, PAUSE);
  };

  const handleChange = (typed: string) => {
    setText(typed);
    if (shownTab !== 'first') return;
    if (typed === '') setIsPanelVisible(true);
    setIsDebouncing(true);
    searchAfterPause(typed);
  };

  const handleClear = () => {
    setText('');
    if (shownTab === 'first') searchAfterPause('');
  };

  const handleCancel = () => {
    setIsPanelVisible(false);
    searchInput.current?.input?.blur();
  };

  return (
    <View style={styles.screen}>
      <StatusBarComponent />
      <NavigationBarComponent title="Busca" />
      <View style={styles.field}>
        <SearchInput
          ref={searchInput}
          placeholder="Busca na tarvo delivery"
          value={text}
          onChangeText={handleChange}
          onSubmitEditing={() => handleSearch(text)}
          onFocus={() => setIsPanelVisible(true)}
          clearSearchButtonVisible={text !== '' && isPanelVisible}
          handleClearSearch={handleClear}
          cancelFocusButtonVisible={searchTerm !== '' && isPanelVisible}
          handleCancelSearch={handleCancel}
        />
      </View>
      {address ? (
        <View style={styles.body}>
          <TopTabsToggle
            firstTabName="estabelecimento"
            secondTabName="produto"
            toggleTabsBackground="gray"
            toggleListCustomStyle={styles.tabs}
            onSideChange={setShownTab}
            firstTab={
              <SearchTabPlaces
                isTabFocused={shownTab === 'first'}
                currentSearch={searchTerm}
                navigateToPlace={navigateToPlace}
                isDebouncing={isDebouncing}
              />
            }
            secondTab={
              <SearchTabProducts
                isTabFocused={shownTab === 'second'}
                currentSearch={searchTerm}
                navigateToPlace={navigateToPlace}
              />
            }
          />
          <SearchRecommendationsModal visible={isPanelVisible} handleSearch={handleSearch} />
        </View>
      ) : (
        <AddressMissing fallbackRoute={Routes.searchScreen} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  field: { paddingTop: normalizeWidPx(12), paddingHorizontal: PAGE_EDGE },
  body: { flex: 1 },
  tabs: { marginVertical: normalizeWidPx(12) },
});
