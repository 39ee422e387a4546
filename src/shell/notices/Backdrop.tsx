import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { colors, normalizeWidPx } from '@/config/theme';
import { CloseMark } from './CloseMark';

type BackdropProps = { onPress: () => void; hasCloseMark?: boolean; children: ReactNode };

/** The dimmed screen behind a short notice: a press anywhere on it closes the notice. */
export const Backdrop = ({ onPress, hasCloseMark = false, children }: BackdropProps) => (
  <View style={styles.screen}>
    <Pressable style={StyleSheet.absoluteFill} onPress={onPress} aria-label="Fechar" role="button">
      {hasCloseMark && <CloseMark />}
    </Pressable>
    <View pointerEvents="box-none" style={styles.content}>
      {children}
    </View>
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.bgModal },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: normalizeWidPx(12) },
});
