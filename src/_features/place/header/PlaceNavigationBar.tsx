import { useNavigation } from '@react-navigation/native';
import { type Ref, useImperativeHandle, useState } from 'react';
import {
  ActivityIndicator,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Platform,
  StyleSheet,
  View,
} from 'react-native';
import { BackNavigationBar, ButtonIcon } from '@/_components';
import { getPlaceLayout } from '@/catalogue/placeLayout';
import { colors, normalizeWidPx } from '@/config/theme';
import type { PlaceRecord, ProductCategory } from '@/records';
import { AnalyticsAdapter } from '@/services/analytics';
import { navigate } from '@/services/navigation';
import { Routes } from '@/services/navigation/routes';
import { useAppDispatch, useAppSelector } from '@/store';
import { useFavourite } from '../queries/favourite';
import { sharePlace } from './sharePlace';

export type PlaceNavigationBarHandle = {
  /** To be called with every scroll event of the screen's list: the title comes up once the content has moved. */
  handleScroll: (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
};

type PlaceNavigationBarProps = {
  ref?: Ref<PlaceNavigationBarHandle>;
  place: PlaceRecord;
  /** Runs in place of the first press of the chevron; the next one goes back. */
  goBack?: () => void;
  /** All menu categories of a food place, for its search. */
  categories?: ProductCategory[];
  /** By default the place's name. */
  title?: string;
  isTitleAlwaysVisible?: boolean;
};

const TITLE_FROM = 30;

/** The title bar of every screen of a place. */
export function PlaceNavigationBar({
  ref,
  place,
  goBack,
  categories = [],
  title = place.nomeExibicao,
  isTitleAlwaysVisible = false,
}: PlaceNavigationBarProps) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const [isTitleVisible, setIsTitleVisible] = useState(isTitleAlwaysVisible);
  const [isGoBackPending, setIsGoBackPending] = useState(goBack !== undefined);
  const { isFavourite, isSaving, toggle } = useFavourite(place);
  const userHint = useAppSelector(({ auth }) => auth.usuario?.hints?.placeLayout);
  useImperativeHandle(ref, () => ({
    handleScroll: ({ nativeEvent }) => setIsTitleVisible(nativeEvent.contentOffset.y > TITLE_FROM),
  }));

  const handleChevron = () => {
    setIsGoBackPending(false);
    if (isGoBackPending) goBack?.();
    else if (navigation.isFocused()) navigation.goBack();
  };

  const openSearch = () => {
    const { isUniqueBaseActive, hints } = place;
    const { layout } = getPlaceLayout({ userHint, isUniqueBaseActive, placeLayout: hints?.layout });
    AnalyticsAdapter.registerEventOnDatabase('CLICK_PLACE_SEARCH_PRODUCTS', {
      clickSource: 'PLACE',
      viewAux: 'TOP_BAR',
      layout,
    });
    if (isUniqueBaseActive) navigate(Routes.placeRoutes, { screen: Routes.placeSearch, params: { place } });
    else navigate(Routes.placeProdutoBusca, { place, categories });
  };

  const buttons = (
    <View style={styles.buttons}>
      <BarButton icon="search" aria-label="Buscar nesta loja" onPress={openSearch} />
      <BarButton
        icon={Platform.OS === 'ios' ? 'ios-share' : 'share'}
        aria-label="Compartilhar"
        onPress={() => dispatch(sharePlace(place))}
      />
      {!place.isPlaceOnPrimeiroPedido &&
        (isSaving ? (
          <ActivityIndicator size="small" color={colors.white} style={styles.button} />
        ) : (
          <BarButton
            icon={isFavourite ? 'favorite' : 'favorite-border'}
            aria-label={isFavourite ? 'Tirar dos favoritos' : 'Adicionar aos favoritos'}
            onPress={toggle}
          />
        ))}
    </View>
  );
  return (
    <BackNavigationBar
      barTitle={isTitleVisible ? title : ''}
      chevronDirection="left"
      onChevronPress={handleChevron}
      rightComponent={buttons}
    />
  );
}

type BarButtonProps = Pick<React.ComponentProps<typeof ButtonIcon>, 'icon' | 'onPress' | 'aria-label'>;

const BarButton = (props: BarButtonProps) => (
  <ButtonIcon iconSize={normalizeWidPx(22)} iconColor={colors.white} style={styles.button} {...props} />
);

const BUTTON_HEIGHT = 44;

const styles = StyleSheet.create({
  // The buttons can be pressed over more than the height of the band.
  buttons: { flexDirection: 'row', marginVertical: (normalizeWidPx(24) - BUTTON_HEIGHT) / 2 },
  button: { alignItems: 'center', justifyContent: 'center', width: normalizeWidPx(36), height: BUTTON_HEIGHT },
});
