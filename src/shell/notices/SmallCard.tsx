import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/_components';
import { WINDOW_TITLE } from '@/_components/modalWindow';
import { type ColorName, colors, normalizeWidPx } from '@/config/theme';

type SmallCardProps = {
  title: string;
  titleColor?: ColorName;
  text: ReactNode;
  /** A press on the card does nothing. Otherwise it goes to the backdrop, which closes the notice. */
  staysAtPress?: boolean;
};

/** The white card of the short notices. */
export const SmallCard = ({ title, titleColor, text, staysAtPress = false }: SmallCardProps) => (
  <View pointerEvents={staysAtPress ? 'auto' : 'none'} style={styles.card}>
    <Text id={WINDOW_TITLE} look="title" color={titleColor}>
      {title}
    </Text>
    <Text color="defaultGray50" style={styles.text}>
      {text}
    </Text>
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
  text: {
    textAlign: 'center',
    lineHeight: normalizeWidPx(20),
  },
});
