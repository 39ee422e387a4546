import type * as Phone from 'react-native-svg';
import { unstable_createElement } from 'react-native-web';

export type { SvgProps } from 'react-native-svg';

// A browser draws these by itself.
const native = <Component>(name: string) => name as Component;

export const Circle = native<typeof Phone.Circle>('circle');
export const Defs = native<typeof Phone.Defs>('defs');
export const Ellipse = native<typeof Phone.Ellipse>('ellipse');
export const G = native<typeof Phone.G>('g');
export const LinearGradient = native<typeof Phone.LinearGradient>('linearGradient');
export const Path = native<typeof Phone.Path>('path');
export const Pattern = native<typeof Phone.Pattern>('pattern');
export const Rect = native<typeof Phone.Rect>('rect');
export const Stop = native<typeof Phone.Stop>('stop');

/** The only one with a style of the toolkit's. A screen reader would say "image" at each drawing without a name. */
export const Svg = (props: Phone.SvgProps) =>
  unstable_createElement('svg', { 'aria-hidden': !props['aria-label'], ...props });
