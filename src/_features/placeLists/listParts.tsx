import { StyleSheet } from 'react-native';
import { Text } from '@/_components';
import { EmptyState } from '@/catalogue/EmptyState';
import { PAGE_EDGE } from '@/config/theme';

export const ListName = ({ children }: { children: string }) => (
  <Text role="heading" look="title" style={styles.name}>
    {children}
  </Text>
);

export const NoPlacesInList = ({ text }: { text: string }) => <EmptyState icon="store" title="Ops!" text={text} />;

const styles = StyleSheet.create({
  name: { padding: PAGE_EDGE },
});
