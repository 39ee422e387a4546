import { WebView } from 'react-native-webview';
import type { WebPageProps } from './types';

/** A page of the web inside the app. */
export const WebPage = ({ url, title, ...page }: WebPageProps) => (
  <WebView source={{ uri: url }} bounces={false} accessibilityLabel={title} {...page} />
);
