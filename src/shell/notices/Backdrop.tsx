import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';

type BackdropProps = { onPress: () => void; hasCloseIcon?: boolean; children: ReactNode };

/** The dimmed screen behind a short notice: a press anywhere on it closes the notice. */
export const Backdrop = ({ onPress, hasCloseIcon = false, children }: BackdropProps) => (
  <View style={styles.screen}>
    <Pressable style={StyleSheet.absoluteFill} onPress={onPress} aria-label="Fechar" role="button">
      {hasCloseIcon && <Icon set="fontAwesome" name="times" size={30} color={colors.white} style={styles.close} />}
    </Pressable>
    <View pointerEvents="box-none" style={styles.content}>
      {children}
    </View>
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.bgModal },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: normalizeWidPx(12) },
  close: { position: 'absolute', top: normalizeWidPx(48), right: normalizeWidPx(24) },
});
