import type { ImageStyle, StyleProp } from 'react-native';

export type PictureProps = {
  /** Its address; nothing is drawn for an empty one. */
  source: string;
  contentFit?: 'cover' | 'contain';
  /** What the person came for is loaded before what stands around it. */
  priority?: 'high' | 'normal';
  style?: StyleProp<ImageStyle>;
};
