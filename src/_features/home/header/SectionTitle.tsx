import { StyleSheet, Text } from 'react-native';
import { colors, normalizeWidPx, tipografy } from '@/config/theme';

type SectionTitleProps = { strong: string; text?: string };

export const SectionTitle = ({ strong, text }: SectionTitleProps) => (
  <Text accessibilityRole="header" style={styles.title}>
    {strong}
    {text && <Text style={styles.text}> {text}</Text>}
  </Text>
);

const styles = StyleSheet.create({
  title: {
    height: normalizeWidPx(24),
    lineHeight: normalizeWidPx(24),
    marginTop: normalizeWidPx(12),
    marginBottom: normalizeWidPx(8),
    marginHorizontal: '2.5%',
    color: colors.brand20,
    fontSize: tipografy.sizeTitle02,
    fontFamily: tipografy.fontFamilies.montserratBold,
  },
  text: { fontFamily: tipografy.fontFamilies.montserratRegular },
});
