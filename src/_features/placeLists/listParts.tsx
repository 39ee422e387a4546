import { StyleSheet } from 'react-native';
import { Icon, Text } from '@/_components';
import { EmptyState } from '@/catalogue/EmptyState';
import { colors, normalizeWidPx, PAGE_EDGE } from '@/config/theme';

export const ListName = ({ children }: { children: string }) => (
  <Text role="heading" look="title" style={styles.name}>
    {children}
  </Text>
);

export const NoPlacesInList = ({ text }: { text: string }) => (
  <EmptyState
    drawing={<Icon name="store" size={normalizeWidPx(65)} color={colors.lightVioletTwo} />}
    title="Ops!"
    text={text}
  />
);

const styles = StyleSheet.create({
  name: { padding: PAGE_EDGE },
  footer: { height: normalizeWidPx(80) },
});

export const footerStyle = styles.footer;
