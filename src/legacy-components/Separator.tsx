import { StyleSheet, View } from 'react-native';
import { theme } from '@/config/theme';

export function Separator({ color = theme.colors.sutil }: { color?: string }) {
  return <View style={[styles.line, { backgroundColor: color }]} />;
}

const styles = StyleSheet.create({
  line: {
    width: theme.WIDTH_SCREEN_PERCENT(90),
    height: 0.5,
    marginLeft: theme.WIDTH_SCREEN_PERCENT(5),
  },
});
