import * as SplashScreen from 'expo-splash-screen';
import type { NativeSplash } from './types';

export const nativeSplash: NativeSplash = {
  hide({ fade, duration }) {
    SplashScreen.setOptions({ fade, duration });
    SplashScreen.hide();
  },
};
