/*
 * Draws a heading with a count above its children, or nothing at all for an empty list.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/_components';
import { normalizeWidPx } from '@/config/theme';

type OrderSuggestionsSectionProps = {
  title: string;
  /** Without any there is no section. */
  listLength?: number;
  children?: ReactNode;
};

export function OrderSuggestionsSection({ title, listLength = 0, children }: OrderSuggestionsSectionProps) {
  // The children go as well, so callers can put separators inside without checking the length
  // themselves. Leaving listLength out counts as 0 and hides the section too.
  if (listLength === 0) return null;
  return (
    <>
      <View style={styles.heading}>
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
