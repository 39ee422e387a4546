import { Image } from 'expo-image';

const splash = require('@/assets/splash.png');

/** The very picture that the phone shows until the app draws: a drawing would run all code for drawings, for a moment. */
export const LogoPicture = ({ size }: { size: number }) => (
  <Image source={splash} contentFit="contain" style={{ width: size, height: size }} />
);
