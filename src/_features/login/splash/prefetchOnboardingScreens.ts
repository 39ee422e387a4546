import { Image } from 'expo-image';
import { crashReports } from '@/platform/crashReports';
import { queryClient } from '@/services/cache';
import { localStorageItems } from '@/services/storage';
import { onboardingQuery, remotePicture } from '../queries/onboardingScreens';

async function preload(address: string): Promise<void> {
  if (await Image.prefetch(address)) return;
  crashReports.captureMessage(`event: prefetchOnboardingScreens \n The picture ${address} could not be loaded`);
}

/**
 * Fetches the server's onboarding screens, and the pictures that will be on show first: all of them for somebody who has
 * been here, else the one behind the sign-in, since the carousel loads its own on the way.
 */
export async function prefetchOnboardingScreens(): Promise<void> {
  const screens = await queryClient.fetchQuery({ ...onboardingQuery, staleTime: 0 });
  const hasSeenOnboarding = await localStorageItems.userHasSeenOnboarding.get().catch(() => null);
  const shown = hasSeenOnboarding ? screens : screens.slice(-1);
  const addresses = shown.map(remotePicture).filter((address) => address !== undefined);
  await Promise.all(addresses.map(preload));
}
