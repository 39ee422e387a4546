import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { Loader, Text, Touchable } from '@/_components';
import { colors, normalizeWidPx, touchHeight } from '@/config/theme';

type OrderCardCtaProps = {
  /** A text stands in the middle in the `style` given; anything else is drawn as it is. */
  children: ReactNode;
  /** A thin line above keeps it apart from what stands there. */
  separator?: boolean;
  style?: StyleProp<TextStyle>;
  onPress?: () => void;
  loading?: boolean;
  disabled?: boolean;
};

/** One thing that the person can do with an order. */
export const OrderCardCta = ({ children, separator, style, onPress, loading, disabled }: OrderCardCtaProps) => (
  <Touchable
    style={[styles.cta, separator && styles.separated]}
    onPress={onPress}
    disabled={disabled || loading}
    accessibilityState={{ busy: loading, disabled: disabled || loading }}
  >
    {loading ? (
      <Loader size="small" />
    ) : typeof children === 'string' ? (
      <Text face="montserratSemiBold" style={[styles.text, style]}>
        {children}
      </Text>
    ) : (
      children
    )}
  </Touchable>
);

const styles = StyleSheet.create({
  cta: { justifyContent: 'center', minHeight: touchHeight(44), paddingVertical: normalizeWidPx(10) },
  separated: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.defaultGray90 },
  text: { textAlign: 'center' },
});
