import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { normalizeWidPx } from '@/config/theme';
import { Text } from '../text';
import { Touchable } from '../touchable';

type ReloadLineProps = { text: string; onReload: () => void; style?: StyleProp<ViewStyle> };

/** Says that a part of a screen did not load, and loads it again. */
export const ReloadLine = ({ text, onReload, style }: ReloadLineProps) => (
  <View style={[styles.line, style]}>
    <Text look="small" style={styles.text}>
      {text}
    </Text>
    <Touchable hitSlop={14} onPress={onReload}>
      <Text look="label" face="montserratBold" color="brand20">
        recarregar
      </Text>
    </Touchable>
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidPx(8), minHeight: 44 },
  text: { flex: 1 },
});
