import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, Icon, type IconName, Text } from '@/_components';
import { NoAddressSvg } from '@/_components/svg';
import { type ColorName, colors, HEIGHT_SCREEN_PERCENT, normalizeWidPx, PAGE_EDGE } from '@/config/theme';
import { openEntregarOndeModal } from '@/services/navigation/openEntregarOndeModal';
import type { AddressFlow } from '@/services/navigation/routeParams';

type EmptyStateProps = {
  icon?: IconName;
  iconColor?: ColorName;
  /** In the icon's place. */
  drawing?: ReactNode;
  title?: string;
  text: ReactNode;
  /** It follows other content, in place of having the screen to itself. */
  isBelowContent?: boolean;
  /** A button that leads on. */
  children?: ReactNode;
};

/** Stands where a list would: why there is nothing in it, and what the person can do. */
export const EmptyState = ({
  icon,
  iconColor = 'lightVioletTwo',
  drawing,
  title,
  text,
  isBelowContent = false,
  children,
}: EmptyStateProps) => (
  <View accessibilityLiveRegion="polite" style={[styles.area, !isBelowContent && styles.whole]}>
    {icon ? <Icon name={icon} size={normalizeWidPx(65)} color={colors[iconColor]} /> : drawing}
    {title && (
      <Text look="title" color="brand20" style={styles.text}>
        {title}
      </Text>
    )}
    <Text style={styles.text}>{text}</Text>
    {children}
  </View>
);

type AddressMissingProps = {
  /** The route that opens once an address is chosen. */
  fallbackRoute?: AddressFlow['fallbackRoute'];
};

/** For a screen that needs a delivery address and has none: it leads to the choice of one. */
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
    alignItems: 'center',
    gap: normalizeWidPx(16),
    paddingVertical: normalizeWidPx(32),
    paddingHorizontal: PAGE_EDGE,
  },
  whole: { flexGrow: 1, minHeight: HEIGHT_SCREEN_PERCENT(65), justifyContent: 'center' },
  text: { textAlign: 'center' },
});
