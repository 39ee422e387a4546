import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, Text } from '@/_components';
import { NoAddressSvg } from '@/_components/svg';
import { HEIGHT_SCREEN_PERCENT, normalizeWidPx } from '@/config/theme';
import { openEntregarOndeModal } from '@/services/navigation/openEntregarOndeModal';
import type { AddressFlow } from '@/services/navigation/routeParams';

type EmptyStateProps = { drawing: ReactNode; title: string; text: string; children?: ReactNode };

/** Stands where places would: why there are none, and what the person can do. */
export const EmptyState = ({ drawing, title, text, children }: EmptyStateProps) => (
  <View style={styles.area}>
    {drawing}
    <Text look="title" color="brand20" style={styles.text}>
      {title}
    </Text>
    <Text style={styles.text}>{text}</Text>
    {children}
  </View>
);

type AddressMissingProps = {
  /** Where the chosen address leads. */
  fallbackRoute?: AddressFlow['fallbackRoute'];
};

/** For what is only known of an address: without one it leads to the choice. */
export const AddressMissing = ({ fallbackRoute }: AddressMissingProps) => (
  <EmptyState
    drawing={<NoAddressSvg />}
    title="Ei, cadê você?"
    text="Informe onde o pedido deve ser entregue, iremos te mostrar as melhores opções."
  >
    <Button textOne="escolher endereço" onPress={() => openEntregarOndeModal(fallbackRoute)} />
  </EmptyState>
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
  text: { textAlign: 'center' },
});
