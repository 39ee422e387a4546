import { useEffect } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { colors } from '@/config/theme';
import { navigate, openCart, openCoupons } from '@/services/navigation';
import { Routes } from '@/services/navigation/routes';
import { useAppDispatch, useAppSelector } from '@/store';
import {
  closeModalDoYouWantToVisitDeepLink,
  deepLinkWasOpenedOnPlaceScreen,
  setDeepLinkReferring,
} from '@/store/actions/noticeActions';
import { deepLinkVerifyIfUserIsLogged } from '../links/deepLinkVerifyIfUserIsLogged';
import { DoYouWantToVisitDeepLinkModal } from './DoYouWantToVisitDeepLinkModal';

type Question = { message: string; screenName: string; onPressToContinue: () => void };

const PLACE_AFTER_HOME = 500;

/** Asks before a link takes the person away from the screen on show. */
export function DoYouWantToVisitDeepLink() {
  const dispatch = useAppDispatch();
  const kind = useAppSelector(({ notification }) => notification.deepLinkReferring);
  const isPlaceBeingFetched = useAppSelector(({ notification }) => notification.branchPlaceIsBeingFetched);
  const placeId = useAppSelector(({ notification }) => notification.deeplink?.placeId);
  const place = useAppSelector(({ nav }) => nav.branchPlaceToBeOpenedByModal);
  const isGuest = useAppSelector(({ auth }) => auth.visitanteLogado);
  const close = () => dispatch(closeModalDoYouWantToVisitDeepLink());

  const questions: Record<string, Question | undefined> = {
    CART: {
      message: 'deseja ser redirecionado para\no ',
      screenName: 'carrinho?',
      onPressToContinue() {
        if (placeId) openCart({ _id: placeId });
        close();
      },
    },
    BANNER: {
      message: 'deseja ser redirecionado para\na ',
      screenName: 'promoção?',
      onPressToContinue() {
        navigate(Routes.placeLista);
        close();
        // The home list opens the banner as soon as it sees the kind.
        dispatch(setDeepLinkReferring('BANNER'));
      },
    },
    COUPON: {
      message: 'deseja ser redirecionado para\na tela de ',
      screenName: 'cupom?',
      onPressToContinue() {
        close();
        if (!isGuest) {
          openCoupons();
          return;
        }
        // The home opens them once the guest has signed in.
        dispatch(deepLinkWasOpenedOnPlaceScreen('COUPON'));
        dispatch(deepLinkVerifyIfUserIsLogged('COUPON'));
      },
    },
    PLACE: {
      message: 'deseja visualizar o \n',
      screenName: `${place.nomeExibicao}?`,
      onPressToContinue() {
        navigate(Routes.placeLista);
        const { _id } = place;
        const openPlace = () =>
          _id && navigate(Routes.placeProfile, { place: { ...place, _id }, clickSourceList: 'LINK_DIRETO' });
        setTimeout(openPlace, PLACE_AFTER_HOME);
        close();
      },
    },
  };

  const question = questions[kind];
  const hasNothingToSay = !question && !isPlaceBeingFetched;

  // A link of a kind without a question has taken the place of this one.
  useEffect(() => {
    if (hasNothingToSay) dispatch(closeModalDoYouWantToVisitDeepLink());
  }, [dispatch, hasNothingToSay]);

  return (
    <View style={styles.screen}>
      {isPlaceBeingFetched ? (
        <ActivityIndicator size="large" color={colors.white} aria-label="Carregando" />
      ) : (
        question && <DoYouWantToVisitDeepLinkModal {...question} onClose={close} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', backgroundColor: colors.bgModal },
});
