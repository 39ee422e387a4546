import { StyleSheet } from 'react-native';
import { Text } from '@/_components';
import { PAGE_EDGE } from '@/config/theme';
import { dateTimeFormat, duration } from '@/helpers';
import type { Pedido } from '@/records';

type OrderDateProps = {
  order: Pick<Pedido, 'createdAt'>;
  /** In milliseconds. */
  now: number;
};

/** When the order was placed. */
export const OrderDate = ({ order: { createdAt }, now }: OrderDateProps) => (
  <Text look="small" size="sizeMini" style={styles.date}>
    Realizado {createdAt && dateTimeFormat(createdAt).toLowerCase()} - {duration(createdAt, now).trim()}
  </Text>
);

const styles = StyleSheet.create({ date: { paddingHorizontal: PAGE_EDGE / 2, textAlign: 'center' } });
