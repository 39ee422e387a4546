import { StyleSheet } from 'react-native';
import { unstable_createElement } from 'react-native-web';
import type { PictureProps } from './types';

/** Stands in for a picture that can't be loaded: a phone leaves its place empty, a browser would draw a torn page. */
const NOTHING = "data:image/svg+xml,<svg xmlns='http://www.w3.org/2000/svg'/>";

/** One element where the phones' image component takes five: a list has a great many pictures. */
export const Picture = ({ source, contentFit = 'cover', priority = 'normal', blurRadius, style }: PictureProps) =>
  unstable_createElement('img', {
    // The old picture would stand there until the new one has arrived.
    key: source,
    alt: '',
    decoding: 'async',
    fetchPriority: priority === 'high' ? 'high' : 'auto',
    src: source || undefined,
    onError: ({ currentTarget }: { currentTarget: HTMLImageElement }) => {
      currentTarget.src = NOTHING;
    },
    style: [styles.picture, { objectFit: contentFit }, blurRadius && { filter: `blur(${blurRadius}px)` }, style],
  });

const styles = StyleSheet.create({
  picture: { boxSizing: 'border-box', borderWidth: 0, borderStyle: 'solid' },
});
