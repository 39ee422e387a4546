import { StyleSheet } from 'react-native';
import { unstable_createElement } from 'react-native-web';
import type { PictureProps } from './types';

/** One element where the phones' image component takes five: a list has a great many pictures. */
export const Picture = ({ source, contentFit = 'cover', priority = 'normal', blurRadius, style }: PictureProps) =>
  unstable_createElement('img', {
    // The old picture would stand there until the new one has arrived.
    key: source,
    alt: '',
    decoding: 'async',
    fetchPriority: priority === 'high' ? 'high' : 'auto',
    src: source || undefined,
    style: [styles.picture, { objectFit: contentFit }, blurRadius && { filter: `blur(${blurRadius}px)` }, style],
  });

const styles = StyleSheet.create({
  picture: { boxSizing: 'border-box', borderWidth: 0, borderStyle: 'solid' },
});
