import { Image } from 'expo-image';

const splash = require('@/assets/splash.png');

/**
 * The same picture that the phone shows until the app draws. `TarvoLogo` would run the code of all drawings, for a
 * screen that is gone in a moment.
 */
export const LogoPicture = ({ size }: { size: number }) => (
  <Image source={splash} contentFit="contain" style={{ width: size, height: size }} />
);
