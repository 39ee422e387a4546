import { StyleSheet, View } from 'react-native';
import { colors, WIDTH_SCREEN_PERCENT } from '@/config/theme';

export function Separator({ color = colors.sutil }: { color?: string }) {
  return <View style={[styles.line, { backgroundColor: color }]} />;
}

const styles = StyleSheet.create({
  line: {
    width: WIDTH_SCREEN_PERCENT(90),
    height: 0.5,
    marginLeft: WIDTH_SCREEN_PERCENT(5),
  },
});
