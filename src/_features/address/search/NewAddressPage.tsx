import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { colors, normalizeWidPx } from '@/config/theme';
import { keyboard } from '@/platform/keyboard';
import { BackChevron } from '../BackChevron';

/** A way back, and below it an area where a tap puts the keyboard away. */
export function NewAddressPage({ children }: { children: ReactNode }) {
  return (
    <SafeAreaView style={styles.page}>
      <BackChevron />
      <View onStartShouldSetResponder={() => true} onResponderRelease={keyboard.dismiss} style={styles.content}>
        {children}
      </View>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  content: { flex: 1, gap: normalizeWidPx(16), padding: normalizeWidPx(16) },
});
