import type { StyleProp, ViewStyle } from 'react-native';

export type AnimationProps = {
  /** A document in the Lottie JSON format. */
  source: object;
  autoPlay?: boolean;
  loop?: boolean;
  /** Its first frame is on show. */
  onAnimationLoaded?(): void;
  onAnimationFinish?(): void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};
// index exports: Animation (component)
