import { StyleSheet } from 'react-native';
import { Touchable } from '@/_components/touchable';
import { Glyph } from '@/config/glyphs';
import { colors, normalizeWidPx } from '@/config/theme';
import { IOS } from './barMeasures';

export function BackButton({ onPress }: { onPress: () => void }) {
  return (
    <Touchable aria-label="Voltar" hitSlop={10} onPress={onPress} style={styles.button}>
      <Glyph name="arrow-back-ios-new" size={normalizeWidPx(24)} color={colors.white} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  // Puts the arrow where the kit's title bar has it.
  button: { paddingLeft: normalizeWidPx(16) - IOS.navigationBar.paddingLeft, paddingRight: 10 },
});
