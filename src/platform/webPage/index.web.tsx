import { StyleSheet, View } from 'react-native';
import type { WebPageProps } from './types';

export const WebPage = ({ url, title, onLoadEnd, style }: WebPageProps) => (
  <View style={[styles.area, style]}>
    <iframe src={url} title={title} onLoad={onLoadEnd} style={{ flex: 1, border: 0 }} />
  </View>
);

const styles = StyleSheet.create({ area: { flex: 1 } });
