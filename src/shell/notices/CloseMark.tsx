import { StyleSheet, View } from 'react-native';
import { Icon } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';

type CloseMarkProps = {
  /** Without it the mark is a drawing, and the area around takes the press. */
  onPress?: () => void;
};

/** The white cross near the top right corner of a dimmed screen. */
export const CloseMark = ({ onPress }: CloseMarkProps) => (
  <View style={styles.corner}>
    <Icon set="fontAwesome" name="times" size={30} color={colors.white} onPress={onPress} aria-label="Fechar" />
  </View>
);

const styles = StyleSheet.create({
  corner: { position: 'absolute', top: normalizeWidPx(48), right: normalizeWidPx(24) },
});
