import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/_components/text';
import { colors, normalizeWidPx } from '@/config/theme';
import { IOS, TITLE_BAR_HEIGHT } from './barMeasures';

type NavigationBarComponentProps = {
  title?: string;
  /** Usually a `BackButton`. */
  left?: ReactNode;
  right?: ReactNode;
};

export function NavigationBarComponent({ title, left, right }: NavigationBarComponentProps) {
  return (
    <View style={styles.bar}>
      <View style={styles.left}>{left}</View>
      <View style={styles.centre}>
        {title ? (
          <Text size="sizeTitle02" color="white" accessibilityRole="header" numberOfLines={1}>
            {title}
          </Text>
        ) : null}
      </View>
      <View style={styles.right}>{right}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    zIndex: 1,
    flexDirection: 'row',
    ...IOS.navigationBar,
    height: TITLE_BAR_HEIGHT,
    borderBottomWidth: 0,
    backgroundColor: colors.brand20,
  },
  left: { flex: 1, alignItems: 'flex-start', justifyContent: 'center' },
  centre: { flex: 4, alignItems: 'center', justifyContent: 'center' },
  right: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingRight: normalizeWidPx(3) },
});
