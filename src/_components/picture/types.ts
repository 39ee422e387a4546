import type { ImageStyle, StyleProp } from 'react-native';

export type PictureProps = {
  /** Its address; nothing is drawn for an empty one. */
  source: string;
  contentFit?: 'cover' | 'contain' | 'fill';
  /** "high" for the pictures that the person came for: they load before those around them. */
  priority?: 'high' | 'normal';
  /** Points. What blurs out at the edges stands over them: the picture's frame must cut it off. */
  blurRadius?: number;
  style?: StyleProp<ImageStyle>;
};
