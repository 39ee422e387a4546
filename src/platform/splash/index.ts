import * as SplashScreen from 'expo-splash-screen';
import type { NativeSplash } from './types';

export const nativeSplash: NativeSplash = {
  // If the phone refuses, its start picture disappears as soon as anything is drawn.
  hold: () => void SplashScreen.preventAutoHideAsync().catch(() => {}),
  hide({ fade, duration }) {
    SplashScreen.setOptions({ fade, duration });
    SplashScreen.hide();
  },
};
