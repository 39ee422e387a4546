import type { StyleProp, ViewStyle } from 'react-native';

export type WebPageProps = {
  url: string;
  /** What a screen reader calls it. */
  title: string;
  /** The page has been loaded, or could not be reached. */
  onLoadEnd: () => void;
  style?: StyleProp<ViewStyle>;
};
