import { StyleSheet, TouchableHighlight } from 'react-native';
import type { GlyphName } from '@/config/glyphCodes';
import { Glyph } from '@/config/glyphs';
import { colors } from '@/config/theme';

type NavigationButtonProps = {
  name: GlyphName;
  'aria-label': string;
  onPress: () => void;
};

export const NavigationButton = ({ name, ...button }: NavigationButtonProps) => (
  <TouchableHighlight accessibilityRole="button" underlayColor={colors.brand20} style={styles.button} {...button}>
    <Glyph name={name} size={24} color={colors.white} />
  </TouchableHighlight>
);

const styles = StyleSheet.create({
  button: { paddingLeft: 8, paddingRight: 4, paddingVertical: 10 },
});
