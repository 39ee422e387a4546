import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { colors, normalizeWidPx, tipografy } from '@/config/theme';

type SmallCardProps = { title: string; titleColor?: string; text: ReactNode };

/** The white card of the short notices. */
export const SmallCard = ({ title, titleColor = colors.newBrand, text }: SmallCardProps) => (
  <View style={styles.card}>
    <Text style={[styles.title, { color: titleColor }]}>{title}</Text>
    <Text style={styles.text}>{text}</Text>
  </View>
);

const styles = StyleSheet.create({
  card: {
    width: normalizeWidPx(260),
    minHeight: normalizeWidPx(110),
    paddingVertical: normalizeWidPx(20),
    paddingHorizontal: normalizeWidPx(12),
    gap: normalizeWidPx(8),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: normalizeWidPx(12),
    backgroundColor: colors.white,
  },
  title: { fontSize: tipografy.sizeBig, fontFamily: tipografy.fontFamilies.montserratBold },
  text: {
    textAlign: 'center',
    fontSize: tipografy.sizeSubTitle,
    lineHeight: normalizeWidPx(20),
    color: colors.defaultGray50,
    fontFamily: tipografy.fontFamilies.montserratRegular,
  },
});
