import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Dialog, Loader } from '@/_components';
import { FailsAlone } from '@/_components/failsAlone';
import { lazyScreen } from '@/_components/lazyScreen';
import { HomeEmailModal } from '@/_features/account/emailModal/HomeEmailModal';
import { SuggestPlaceModal } from '@/_features/account/suggestPlace/SuggestPlaceModal';
import { InAppUpdate } from '@/_features/appUpdate/InAppUpdate';
import { panelTexts } from '@/_features/login/signIn/panelTexts';
import { refreshCustomPlaces } from '@/catalogue/places/customPlaces';
import type { PlaceListaHandle } from '@/catalogue/places/PlaceLista';
import { colors, normalizeWidPx } from '@/config/theme';
import { StatusBarComponent } from '@/legacy-components';
import type { PlaceRecord } from '@/records';
import { useFirstScreenStands } from '@/services/firstScreen';
import { AboveScreens } from '@/services/navigation/AboveScreens';
import { openEntregarOndeModal } from '@/services/navigation/openEntregarOndeModal';
import { store, useAppDispatch, useAppSelector } from '@/store';
import { setIsLoginToPurchaseModalVisible } from '@/store/actions/authActions';
import { fetchPlacesData } from '@/store/actions/placeListActions';
import { DeliverySelectedAddressBar } from './addressBar/DeliverySelectedAddressBar';
import { FloatingControls } from './floating/FloatingControls';
import { useFloatingBar } from './floating/useFloatingBar';
import { HomeBody } from './HomeBody';
import { refetchHomeProducts } from './header/homeProducts';
import { useHomeLoads } from './useHomeLoads';
import { useHomeRedirects } from './useHomeRedirects';

/** The home tab: the places that deliver to the current address. */
export function PlaceListaScreen() {
  const dispatch = useAppDispatch();
  const grid = useRef<PlaceListaHandle>(null);
  const [isSuggestionOpen, setIsSuggestionOpen] = useState(false);
  const [isCashbackExplained, setIsCashbackExplained] = useState(false);
  /** The places on show when the latest reload began: if they are still the same after it, it has failed. */
  const [reloaded, setReloaded] = useState<PlaceRecord[]>();
  const closeCashbackHelp = () => setIsCashbackExplained(false);
  const { onScroll, ...floatingBar } = useFloatingBar();
  /** The controls over the places, and what opens by itself, wait for the places. */
  const hasFirstScreen = useFirstScreenStands();

  const scrollToTop = () => grid.current?.flatList?.scrollToOffset({ offset: 0, animated: true });
  const reload = () => {
    setReloaded(store.getState().places.placesList);
    dispatch(fetchPlacesData(true));
    refetchHomeProducts();
    refreshCustomPlaces();
    scrollToTop();
  };
  useHomeLoads({ reload, scrollToTop });
  useHomeRedirects();

  return (
    <View style={styles.screen}>
      <StatusBarComponent />
      <DeliverySelectedAddressBar onPress={() => openEntregarOndeModal()} />
      <View style={styles.body}>
        <HomeBody
          grid={grid}
          reloaded={reloaded}
          onScroll={onScroll}
          onRefresh={reload}
          onSuggestPress={() => setIsSuggestionOpen(true)}
          onCashbackBannerPress={() => setIsCashbackExplained(true)}
        />
        {hasFirstScreen && <FloatingControls {...floatingBar} onScrollToTopPress={scrollToTop} />}
      </View>
      {hasFirstScreen && (
        <>
          <SuggestPlaceModal visible={isSuggestionOpen} onClose={() => setIsSuggestionOpen(false)} />
          <FailsAlone subject={String(isCashbackExplained)} onFailure={closeCashbackHelp}>
            <ModalCashbackCarousel isVisible={isCashbackExplained} onClose={closeCashbackHelp} />
          </FailsAlone>
          <AboveScreens>
            <SignInToBuyDialog />
          </AboveScreens>
          <HomeEmailModal />
          <FailsAlone>
            <InAppUpdate />
          </FailsAlone>
          <FailsAlone>
            <HomeQuestions />
          </FailsAlone>
          <FailsAlone>
            <BenefitPrompts />
          </FailsAlone>
        </>
      )}
    </View>
  );
}

const SignIn = lazyScreen(
  () => import('@/_features/login/signIn/SignIn'),
  'SignIn',
  <Loader style={{ height: normalizeWidPx(320) }} />,
);

const ModalCashbackCarousel = lazyScreen(
  () => import('@/_features/benefits/cashback/ModalCashbackCarousel'),
  'ModalCashbackCarousel',
  null,
);

const BenefitPrompts = lazyScreen(() => import('@/_features/benefits/BenefitPrompts'), 'BenefitPrompts', null);

const HomeQuestions = lazyScreen(() => import('@/_features/engagement/HomeQuestions'), 'HomeQuestions', null);

/** Asks a guest who wants to buy to sign in, above whatever screen is open. */
function SignInToBuyDialog() {
  const dispatch = useAppDispatch();
  const isVisible = useAppSelector(({ auth }) => auth.isLoginToPurchaseModalVisible);
  return (
    <Dialog
      visible={isVisible}
      handleClose={() => dispatch(setIsLoginToPurchaseModalVisible({ isVisible: false }))}
      aria-label={panelTexts(true).title}
    >
      <SignIn isLoginToCompletePurchase />
    </Dialog>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  // The cashback bar leaves the screen through its lower edge.
  body: { flex: 1, overflow: 'hidden' },
});
