declare module 'react-native-web' {
  import type { ReactElement } from 'react';

  /** An element of the page that understands the toolkit's styles. */
  export function unstable_createElement(name: string, props: object): ReactElement;
}
