import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { BackArrow } from '@/_components';
import { colors, normalizeWidPx, touchHeight } from '@/config/theme';
import { keyboard } from '@/platform/keyboard';

/** A way back, and below it an area where a tap puts the keyboard away. */
export function NewAddressPage({ children }: { children: ReactNode }) {
  return (
    <SafeAreaView style={styles.page}>
      <BackArrow style={styles.back} />
      <View onStartShouldSetResponder={() => true} onResponderRelease={keyboard.dismiss} style={styles.content}>
        {children}
      </View>
    </SafeAreaView>
  );
}

const BACK_SIZE = touchHeight(48);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  back: { width: BACK_SIZE, height: BACK_SIZE },
  content: { flex: 1, gap: normalizeWidPx(16), padding: normalizeWidPx(16) },
});
