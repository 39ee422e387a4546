import * as SplashScreen from 'expo-splash-screen';
import type { NativeSplash } from './types';

export const nativeSplash: NativeSplash = {
  setOptions: (options) => SplashScreen.setOptions(options),
  hide: () => SplashScreen.hide(),
};
