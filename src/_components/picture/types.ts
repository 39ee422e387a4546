import type { ImageStyle, StyleProp } from 'react-native';

export type PictureProps = {
  /** Its address; nothing is drawn for an empty one. */
  source: string;
  contentFit?: 'cover' | 'contain';
  /** "high" for the pictures that the person came for: they load before those around them. */
  priority?: 'high' | 'normal';
  style?: StyleProp<ImageStyle>;
};
