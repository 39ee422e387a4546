import { Image } from 'expo-image';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaFrame, useSafeAreaInsets } from 'react-native-safe-area-context';
import { TarvoLogo } from '@/_components/svg';
import { colors, START_LOGO_SIZE } from '@/config/theme';
import { Animation } from '@/platform/animation';
import { crashReports } from '@/platform/crashReports';
import { queryClient } from '@/services/cache';
import { useScreenNavigation } from '@/services/navigation';
import { LOGIN_STACK_ROUTES } from '@/services/navigation/routes';
import { localStorageItems } from '@/services/storage';
import { onboardingQuery, remotePicture } from '../queries/onboardingScreens';
import { startPictureIn } from './startPicture';

/** Milliseconds. The app goes on after them, also when the player did not load or did not say that it has finished. */
const LONGEST_ANIMATION = 3000;

export function SplashScreen() {
  const navigation = useScreenNavigation();
  const hasLeft = useRef(false);
  const [isLoaded, setIsLoaded] = useState(false);
  const { width, height } = useSafeAreaFrame();
  const { top, bottom } = useSafeAreaInsets();
  const [picture] = useState(() =>
    startPictureIn({ width, height: height - top - bottom, rise: (START_LOGO_SIZE + top - bottom) / 2 }),
  );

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
      // The onboarding shows once more at the next start.
    });
  };

  useEffect(() => {
    // A log-out that is still clearing up cancels this. Then the onboarding shows the screens that come with the app.
    prefetchOnboardingScreens().catch(() => {});
    const timer = setTimeout(leave, LONGEST_ANIMATION);
    return () => clearTimeout(timer);
  }, []);

  return (
    <View style={styles.screen}>
      {!isLoaded && (
        <TarvoLogo
          width={START_LOGO_SIZE}
          height={START_LOGO_SIZE}
          style={[styles.logo, { top: height / 2 - START_LOGO_SIZE - top }]}
        />
      )}
      <Animation
        source={picture}
        autoPlay
        loop={false}
        onAnimationLoaded={() => setIsLoaded(true)}
        onAnimationFinish={leave}
        style={styles.animation}
      />
    </View>
  );
}

async function preload(address: string): Promise<void> {
  if (await Image.prefetch(address)) return;
  crashReports.captureMessage(`event: prefetchOnboardingScreens \n The picture ${address} could not be loaded`);
}

/**
 * Fetches the server's onboarding screens and their pictures, one after the other, so that none holds up the one on show.
 * The last one lies behind the sign-in, where most people go first; the others follow in the order of the carousel.
 */
async function prefetchOnboardingScreens(): Promise<void> {
  const screens = await queryClient.fetchQuery({ ...onboardingQuery, staleTime: 0 });
  for (const screen of [...screens.slice(-1), ...screens.slice(0, -1)]) {
    const address = remotePicture(screen);
    if (address) await preload(address);
  }
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.brand20 },
  logo: { position: 'absolute', alignSelf: 'center' },
  animation: { flex: 1 },
});
