import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { colors, tipografy } from '@/config/theme';

/** One state of a component, with a word on what it shows. */
export function State({ name, children }: { name: string; children: ReactNode }) {
  return (
    <View style={styles.state}>
      <Text style={styles.name}>{name}</Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  state: { gap: 4 },
  name: {
    fontFamily: tipografy.fontFamilies.montserratMedium,
    fontSize: tipografy.sizeMini,
    color: colors.defaultGray60,
  },
});
