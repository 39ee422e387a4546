import { NavigationContext } from '@react-navigation/native';
import { type ReactNode, useContext } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { colors, normalizeWidPx, tipografy } from '@/config/theme';
import { capitalizeFirstLetter } from '@/helpers';
import { StatusBarComponent } from '@/legacy-components';
import { Icon } from '../icon';
import { Touchable } from '../touchable';

export type BackNavigationBarProps = {
  barTitle?: string;
  /** Without it there is no chevron and nothing to press. */
  chevronDirection?: 'left' | 'down';
  /** Takes the place of the step back in the navigator. */
  onChevronPress?: () => void;
  rightComponent?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** First letter upper case, all others lower case; false shows the title as it is. */
  capitalizeBarTitle?: boolean;
};

export function BackNavigationBar({
  barTitle = '',
  chevronDirection,
  onChevronPress,
  rightComponent,
  style,
  capitalizeBarTitle = true,
}: BackNavigationBarProps) {
  // Notices stand outside every navigator, where there is no step back.
  const navigation = useContext(NavigationContext);

  return (
    <>
      <StatusBarComponent />
      <View style={[styles.band, style]}>
        {chevronDirection ? (
          <Touchable
            aria-label={chevronDirection === 'left' ? 'Voltar' : 'Fechar'}
            onPress={onChevronPress ?? (() => navigation?.goBack())}
            style={styles.left}
          >
            <Icon
              name="arrow-back-ios-new"
              size={normalizeWidPx(24)}
              color={colors.white}
              style={chevronDirection === 'down' && styles.down}
            />
          </Touchable>
        ) : (
          <View style={styles.left} />
        )}
        <Text accessibilityRole="header" numberOfLines={1} style={styles.title}>
          {capitalizeBarTitle ? capitalizeFirstLetter(barTitle) : barTitle}
        </Text>
        <View style={styles.right}>{rightComponent}</View>
      </View>
    </>
  );
}

const BAND_SPACING = normalizeWidPx(10);

const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: BAND_SPACING,
    backgroundColor: colors.brand20,
  },
  left: {
    minWidth: normalizeWidPx(51),
    paddingLeft: normalizeWidPx(16),
    paddingRight: normalizeWidPx(10),
    // The chevron can be pressed over the whole height of the band.
    marginVertical: -BAND_SPACING,
    paddingVertical: BAND_SPACING,
  },
  down: { transform: [{ rotate: '-90deg' }] },
  title: {
    flex: 1,
    paddingHorizontal: normalizeWidPx(6),
    color: colors.white,
    fontFamily: tipografy.fontFamilies.montserratRegular,
    fontSize: tipografy.sizeTitle02,
    textAlign: 'center',
  },
  right: { alignItems: 'flex-end', minWidth: normalizeWidPx(51), paddingRight: normalizeWidPx(16) },
});
