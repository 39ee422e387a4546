import type { ImageStyle, StyleProp } from 'react-native';

export type PictureProps = {
  /** Its address; nothing is drawn for an empty one. */
  source: string;
  contentFit?: 'cover' | 'contain' | 'fill';
  /** "high" for the pictures that the person came for: they load before those around them. */
  priority?: 'high' | 'normal';
  /** Points. The blur reaches beyond the picture's edges: the view around it has to cut that off. */
  blurRadius?: number;
  style?: StyleProp<ImageStyle>;
};
