import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '../text';

/** One state of a component, with a word on what it shows. */
export function State({ name, children }: { name: string; children: ReactNode }) {
  return (
    <View style={styles.state}>
      <Text look="label" size="sizeMini" color="defaultGray60">
        {name}
      </Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  state: { gap: 4 },
});
