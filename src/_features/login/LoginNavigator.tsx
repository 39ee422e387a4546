import { NavigationContainer } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { type Screens, StackOfScreens } from '@/_components/stackOfScreens';
import { colors } from '@/config/theme';
import { firstScreen } from '@/services/firstScreen';
import { navigationRef, useScreenChanges } from '@/services/navigation';
import { LOGIN_STACK_ROUTES, type SignInRoute } from '@/services/navigation/routes';
import { useBrowserBackKey } from '@/services/navigation/useBrowserBackKey';
import { useAppDispatch, useAppSelector } from '@/store';
import { screenChange } from '@/store/actions/navActions';
import { Onboarding } from './onboarding/Onboarding';
import { InsertPhoneCode } from './phoneCode/InsertPhoneCode';
import { pictureOf, useGetOnboardingScreens } from './queries/onboardingScreens';
import { SceneWithImage } from './scene/SceneWithImage';
import { SignIn } from './signIn/SignIn';
import { SplashScreen } from './splash/SplashScreen';

const SCREENS: Required<Pick<Screens, SignInRoute>> = {
  [LOGIN_STACK_ROUTES.SPLASH_SCREEN]: SplashScreen,
  [LOGIN_STACK_ROUTES.LOGIN_SCREEN]: SignInScreen,
  [LOGIN_STACK_ROUTES.ONBOARDING]: Onboarding,
  [LOGIN_STACK_ROUTES.INSERT_PHONE_CODE]: InsertPhoneCode,
};

/** Everything that shows until a person has signed in, or entered as a guest. */
export function LoginNavigator() {
  const dispatch = useAppDispatch();
  const lowerColor = useAppSelector(({ nav }) => nav.safeAreaColor);
  // Keeps the names alone: the parameters hold a phone number, which nobody else needs.
  const changes = useScreenChanges(({ name }) => {
    // Every sign-in screen counts as the first one: only the opening picture came before.
    firstScreen.announce();
    dispatch(screenChange({ routeName: name }));
  });
  useBrowserBackKey();

  useEffect(() => {
    dispatch(screenChange({ routeName: LOGIN_STACK_ROUTES.SPLASH_SCREEN }));
  }, [dispatch]);

  return (
    <SafeAreaView style={styles.window}>
      <View style={styles.backdrop}>
        <View style={[styles.half, styles.upper]} />
        <View style={[styles.half, { backgroundColor: lowerColor }]} />
      </View>
      <NavigationContainer ref={navigationRef} documentTitle={{ enabled: false }} {...changes}>
        <StackOfScreens screens={SCREENS} options={{ contentStyle: styles.content }} />
      </NavigationContainer>
    </SafeAreaView>
  );
}

/** The sign-in over the last photo of the onboarding. */
function SignInScreen() {
  const { data: screens, isFetching } = useGetOnboardingScreens();
  const [isInsertingNumber, setIsInsertingNumber] = useState(false);
  // While the screens load there is no photo, rather than one that is exchanged a moment later.
  const image = isFetching ? undefined : pictureOf(screens?.at(-1));

  return (
    <SceneWithImage image={image} showLogo={!isInsertingNumber}>
      <SignIn onChangeInsertingNumber={setIsInsertingNumber} />
    </SceneWithImage>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1 },
  backdrop: StyleSheet.absoluteFill,
  half: { flex: 1 },
  upper: { backgroundColor: colors.newBrand },
  // Seen only between two screens.
  content: { backgroundColor: colors.newBrand },
});
