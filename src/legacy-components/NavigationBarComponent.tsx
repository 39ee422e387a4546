import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { colors, normalizeWidPx, tipografy } from '@/config/theme';
import { IOS } from './barMeasures';

type NavigationBarComponentProps = {
  title?: string;
  titleColor?: string;
  /** Usually a `BackButton`. */
  left?: ReactNode;
  right?: ReactNode;
  /** Accepted for older screens: the bar has no shadow either way. */
  semShadow?: boolean;
};

export function NavigationBarComponent({ title, titleColor, left, right }: NavigationBarComponentProps) {
  return (
    <View style={styles.bar}>
      <View style={styles.left}>{left}</View>
      <View style={styles.centre}>
        {title ? (
          <Text
            accessibilityRole="header"
            numberOfLines={1}
            style={[styles.title, titleColor && { color: titleColor }]}
          >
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
    borderBottomWidth: 0,
    backgroundColor: colors.brand20,
  },
  left: { flex: 1, alignItems: 'flex-start', justifyContent: 'center' },
  centre: { flex: 4, alignItems: 'center', justifyContent: 'center' },
  right: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingRight: normalizeWidPx(3) },
  title: {
    color: colors.white,
    fontFamily: tipografy.fontFamilies.montserratRegular,
    fontSize: tipografy.sizeTitle02,
  },
});
