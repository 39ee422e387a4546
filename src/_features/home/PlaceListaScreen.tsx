import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { InAppUpdate } from '@/_features/appUpdate/InAppUpdate';
import type { PlaceListaHandle } from '@/catalogue/places/PlaceLista';
import { colors } from '@/config/theme';
import { StatusBarComponent } from '@/legacy-components';
import { useFirstScreenStands } from '@/services/firstScreen';
import { useAppDispatch } from '@/store';
import { fetchPlacesData } from '@/store/actions/placeListActions';
import { DeliverySelectedAddressBar } from './addressBar/DeliverySelectedAddressBar';
import { FloatingControls } from './floating/FloatingControls';
import { useFloatingBar } from './floating/useFloatingBar';
import { HomeBody } from './HomeBody';
import { openEntregarOndeModal } from './openEntregarOndeModal';
import { SignInToBuyDialog } from './prompts/SignInToBuyDialog';
import { SuggestPlaceNotice } from './prompts/SuggestPlaceNotice';
import { useHomeRedirects } from './redirects/useHomeRedirects';
import { useHomeLoads } from './useHomeLoads';

/** The home tab: the places that deliver to the current address. */
export function PlaceListaScreen() {
  const dispatch = useAppDispatch();
  const grid = useRef<PlaceListaHandle>(null);
  const [isSuggestionOpen, setIsSuggestionOpen] = useState(false);
  const { onScroll, ...floatingBar } = useFloatingBar();
  const canPrompt = useFirstScreenStands();

  const scrollToTop = () => grid.current?.flatList?.scrollToOffset({ offset: 0, animated: true });
  const loaderScreen = (refresh: boolean) => {
    dispatch(fetchPlacesData(refresh));
    scrollToTop();
  };
  useHomeLoads({ loaderScreen, scrollToTop });
  useHomeRedirects();

  return (
    <View style={styles.screen}>
      <StatusBarComponent />
      <DeliverySelectedAddressBar onPress={openEntregarOndeModal} />
      <View style={styles.body}>
        <HomeBody
          grid={grid}
          onScroll={onScroll}
          onRefresh={() => loaderScreen(true)}
          onSuggestPress={() => setIsSuggestionOpen(true)}
        />
        <FloatingControls {...floatingBar} onScrollToTopPress={scrollToTop} />
      </View>
      {canPrompt && (
        <>
          <SuggestPlaceNotice visible={isSuggestionOpen} onClose={() => setIsSuggestionOpen(false)} />
          <SignInToBuyDialog />
          <InAppUpdate />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  // The cashback bar leaves the screen through its lower edge.
  body: { flex: 1, overflow: 'hidden' },
});
