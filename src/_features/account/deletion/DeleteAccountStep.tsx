import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { KeyboardFrame, PageWrapper, Text } from '@/_components';
import { colors, normalizeWidPx, PAGE_EDGE } from '@/config/theme';

type DeleteAccountStepProps = {
  step: 1 | 2 | 3;
  title: string;
  /** Stands above the lower edge, under the number of the step. */
  footer: ReactNode;
  children: ReactNode;
};

/** One of the three steps to delete the account. */
export const DeleteAccountStep = ({ step, title, footer, children }: DeleteAccountStepProps) => (
  <KeyboardFrame style={styles.page}>
    <PageWrapper barTitle="Exclusão de conta" chevronDirection="left">
      <ScrollView keyboardShouldPersistTaps="handled" style={styles.page} contentContainerStyle={styles.content}>
        <Text look="title" accessibilityRole="header">
          {title}
        </Text>
        {children}
      </ScrollView>
      <View style={styles.footer}>
        <Text look="small" style={styles.step}>
          Passo {step} de 3
        </Text>
        {footer}
      </View>
    </PageWrapper>
  </KeyboardFrame>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  content: { gap: normalizeWidPx(16), padding: PAGE_EDGE },
  footer: { gap: normalizeWidPx(8), paddingHorizontal: PAGE_EDGE, paddingVertical: normalizeWidPx(16) },
  step: { textAlign: 'center' },
});
