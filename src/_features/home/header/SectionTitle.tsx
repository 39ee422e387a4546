import { StyleSheet } from 'react-native';
import { Text } from '@/_components';
import { normalizeWidPx } from '@/config/theme';

type SectionTitleProps = { strong: string; text?: string };

export const SectionTitle = ({ strong, text }: SectionTitleProps) => (
  <Text look="title" color="brand20" accessibilityRole="header" style={styles.title}>
    {strong}
    {text && <Text face="montserratRegular"> {text}</Text>}
  </Text>
);

const styles = StyleSheet.create({
  title: {
    height: normalizeWidPx(24),
    lineHeight: normalizeWidPx(24),
    marginTop: normalizeWidPx(12),
    marginBottom: normalizeWidPx(8),
    marginHorizontal: '2.5%',
  },
});
