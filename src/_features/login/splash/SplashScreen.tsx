import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import splashAnimation from '@/assets/animations/splash.json';
import { colors } from '@/config/theme';
import { Animation } from '@/platform/animation';
import { LOGIN_STACK_ROUTES } from '@/services/navigation/routes';
import { localStorageItems } from '@/services/storage';
import { useLoginNavigation } from '../useLoginNavigation';
import { prefetchOnboardingScreens } from './prefetchOnboardingScreens';

/** Nobody stays here because a player did not load or did not say that it has finished. */
const LONGEST_ANIMATION = 3000;

export function SplashScreen() {
  const navigation = useLoginNavigation();
  const hasLeft = useRef(false);

  const leave = async () => {
    if (hasLeft.current) return;
    hasLeft.current = true;
    const hasSeenOnboarding = await localStorageItems.userHasSeenOnboarding.get().catch(() => 'true');
    if (hasSeenOnboarding) {
      navigation.replace(LOGIN_STACK_ROUTES.LOGIN_SCREEN);
      return;
    }
    navigation.replace(LOGIN_STACK_ROUTES.ONBOARDING);
    localStorageItems.userHasSeenOnboarding.set(true).catch(() => {
      // It shows once more.
    });
  };

  useEffect(() => {
    prefetchOnboardingScreens();
    const timer = setTimeout(leave, LONGEST_ANIMATION);
    return () => clearTimeout(timer);
  }, []);

  return (
    <View style={styles.screen}>
      <Animation source={splashAnimation} autoPlay loop={false} onAnimationFinish={leave} style={styles.animation} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.brand20 },
  animation: { flex: 1 },
});
