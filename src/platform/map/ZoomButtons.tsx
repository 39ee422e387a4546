import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { Glyph } from '@/config/glyphs';
import { colors } from '@/config/theme';

/** For people who have neither two fingers nor a wheel. */
export const ZoomButtons = ({ onZoom }: { onZoom: (levels: number) => void }) => (
  <View style={styles.buttons}>
    <TouchableOpacity accessibilityRole="button" aria-label="Aproximar" onPress={() => onZoom(1)} style={styles.button}>
      <Glyph name="add" size={22} color={colors.defaultGray50} />
    </TouchableOpacity>
    <View style={styles.line} />
    <TouchableOpacity accessibilityRole="button" aria-label="Afastar" onPress={() => onZoom(-1)} style={styles.button}>
      <Glyph name="remove" size={22} color={colors.defaultGray50} />
    </TouchableOpacity>
  </View>
);

const styles = StyleSheet.create({
  buttons: {
    position: 'absolute',
    right: 12,
    bottom: 120,
    borderRadius: 12,
    backgroundColor: colors.white,
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.18)',
  },
  button: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44 },
  line: { height: 1, marginHorizontal: 10, backgroundColor: colors.lightGrayToBorder },
});
