import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { colors, HEIGHT_SCREEN_PERCENT, normalizeWidPx, tipografy } from '@/config/theme';

type EmptyStateProps = { drawing: ReactNode; title: string; text: string; children?: ReactNode };

/** Stands where places would: why there are none, and what the person can do. */
export const EmptyState = ({ drawing, title, text, children }: EmptyStateProps) => (
  <View style={styles.area}>
    {drawing}
    <Text style={styles.title}>{title}</Text>
    <Text style={styles.text}>{text}</Text>
    {children}
  </View>
);

const styles = StyleSheet.create({
  area: {
    flexGrow: 1,
    minHeight: HEIGHT_SCREEN_PERCENT(65),
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalizeWidPx(16),
    padding: normalizeWidPx(32),
  },
  title: {
    textAlign: 'center',
    color: colors.brand20,
    fontSize: tipografy.sizeTitle02,
    fontFamily: tipografy.fontFamilies.montserratBold,
  },
  text: {
    textAlign: 'center',
    color: colors.defaultGray70,
    fontSize: tipografy.sizeSubTitle,
    fontFamily: tipografy.fontFamilies.montserratRegular,
  },
});
