import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { WINDOW_TITLE } from '@/_components/modalWindow';
import { colors } from '@/config/theme';
import { navigate, openCart, openCoupons } from '@/services/navigation';
import { Routes } from '@/services/navigation/routes';
import { useAppDispatch, useAppSelector } from '@/store';
import { closeModalDoYouWantToVisitDeepLink, deepLinkWasOpenedOnPlaceScreen } from '@/store/actions/noticeActions';
import type { DeepLink } from '@/store/slices/notification';
import { deepLinkVerifyIfUserIsLogged } from '../links/deepLinkVerifyIfUserIsLogged';
import { DoYouWantToVisitDeepLinkModal } from './DoYouWantToVisitDeepLinkModal';

type Question = { message: string; screenName: string; onPressToContinue: () => void };

const PLACE_AFTER_HOME = 500;

/** Asks before a link takes the person away from the screen on show. */
export function DoYouWantToVisitDeepLink() {
  const dispatch = useAppDispatch();
  const link = useAppSelector(({ notification }) => notification.deeplink);
  const isGuest = useAppSelector(({ auth }) => auth.visitanteLogado);
  const close = () => dispatch(closeModalDoYouWantToVisitDeepLink());

  /** None while its place is still being loaded. */
  const questionAbout = (asked: DeepLink): Question | undefined => {
    switch (asked.kind) {
      case 'CART':
        return {
          message: 'deseja ser redirecionado para\no ',
          screenName: 'carrinho?',
          onPressToContinue() {
            openCart({ _id: asked.data.placeId });
            close();
          },
        };
      case 'BANNER':
        return {
          message: 'deseja ser redirecionado para\na ',
          screenName: 'promoção?',
          onPressToContinue() {
            navigate(Routes.placeLista);
            dispatch(deepLinkWasOpenedOnPlaceScreen(asked));
          },
        };
      case 'COUPON':
        return {
          message: 'deseja ser redirecionado para\na tela de ',
          screenName: 'cupom?',
          onPressToContinue() {
            if (!isGuest) {
              close();
              openCoupons();
              return;
            }
            // The home opens them once the guest has signed in.
            dispatch(deepLinkWasOpenedOnPlaceScreen(asked));
            dispatch(deepLinkVerifyIfUserIsLogged());
          },
        };
      case 'PLACE': {
        const { place } = asked.data;
        return (
          place && {
            message: 'deseja visualizar o \n',
            screenName: `${place.nomeExibicao}?`,
            onPressToContinue() {
              navigate(Routes.placeLista);
              setTimeout(
                () => navigate(Routes.placeProfile, { place, clickSourceList: 'LINK_DIRETO' }),
                PLACE_AFTER_HOME,
              );
              close();
            },
          }
        );
      }
      // The open carts show above any screen, unasked.
      case 'CART_LIST':
        return undefined;
      default:
        return asked satisfies never;
    }
  };

  const question = link && questionAbout(link);
  return (
    <View style={styles.screen}>
      {question ? (
        <DoYouWantToVisitDeepLinkModal {...question} onClose={close} />
      ) : (
        <ActivityIndicator id={WINDOW_TITLE} size="large" color={colors.white} aria-label="Carregando" />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', backgroundColor: colors.bgModal },
});
