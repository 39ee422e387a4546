import * as SplashScreen from 'expo-splash-screen';
import type { NativeSplash } from './types';

export const nativeSplash: NativeSplash = {
  // Where the phone refuses, the picture goes with the first thing that is drawn.
  hold: () => void SplashScreen.preventAutoHideAsync().catch(() => {}),
  hide({ fade, duration }) {
    SplashScreen.setOptions({ fade, duration });
    SplashScreen.hide();
  },
};
