import { Image } from 'expo-image';
import type { PictureProps } from './types';

/** A picture from the server, for lists: a row that is filled anew never shows the former row's picture. */
export const Picture = ({ source, ...image }: PictureProps) => (
  <Image source={source} recyclingKey={source} {...image} />
);
