import LottieView, { type LottieViewProps } from 'lottie-react-native';
import type { AnimationProps } from './types';

/** Plays a Lottie document, so large that it covers its area. */
export function Animation({ source, ...rest }: AnimationProps) {
  return (
    <LottieView source={source as LottieViewProps['source']} resizeMode="cover" hardwareAccelerationAndroid {...rest} />
  );
}
