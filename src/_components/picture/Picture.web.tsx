import type { createElement } from 'react';
import * as ReactNative from 'react-native';
import type { PictureProps } from './types';

// The browser's form of the toolkit has it, the types are the phones'.
const { unstable_createElement: create } = ReactNative as unknown as { unstable_createElement: typeof createElement };

/** One element where the phones' image component takes five: a list has a great many pictures. */
export const Picture = ({ source, contentFit = 'cover', priority = 'normal', style }: PictureProps) =>
  create('img', {
    // The old picture would stand there until the new one has arrived.
    key: source,
    alt: '',
    decoding: 'async',
    fetchPriority: priority === 'high' ? 'high' : 'auto',
    src: source || undefined,
    style: [styles.picture, { objectFit: contentFit }, style],
  });

const styles = ReactNative.StyleSheet.create({
  picture: { boxSizing: 'border-box', borderWidth: 0, borderStyle: 'solid' },
});
