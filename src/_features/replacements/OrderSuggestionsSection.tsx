import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '@/_components';
import { normalizeWidPx } from '@/config/theme';

type OrderSuggestionsSectionProps = {
  title: string;
  /** Without any there is no section. */
  listLength?: number;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

export function OrderSuggestionsSection({ title, listLength = 0, children, style }: OrderSuggestionsSectionProps) {
  if (listLength === 0) return null;
  return (
    <>
      <View style={[styles.heading, style]}>
        <Text look="section" accessibilityRole="header">
          {title}
        </Text>
        <Text look="small">({listLength} itens)</Text>
      </View>
      {children}
    </>
  );
}

const styles = StyleSheet.create({
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: normalizeWidPx(16),
  },
});
