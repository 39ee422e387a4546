import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors, normalizeWidPx } from '@/config/theme';
import { capitalizeFirstLetter } from '@/helpers';
import { StatusBarComponent } from '@/legacy-components';
import { TITLE_BAR_HEIGHT } from '@/legacy-components/barMeasures';
import { BackArrow } from '../backArrow';
import { Text } from '../text';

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
  return (
    <>
      <StatusBarComponent />
      <View style={[styles.band, style]}>
        {chevronDirection ? (
          <BackArrow
            aria-label={chevronDirection === 'left' ? 'Voltar' : 'Fechar'}
            color={colors.white}
            size={normalizeWidPx(24)}
            onPress={onChevronPress}
            style={styles.left}
            iconStyle={chevronDirection === 'down' && styles.down}
          />
        ) : (
          <View style={styles.left} />
        )}
        <Text
          size={barTitle.length > LONG_TITLE ? 'sizeTitle01' : 'sizeTitle02'}
          color="white"
          // A place's name comes into the bar as the page is scrolled: until then a screen reader would meet an empty heading.
          accessibilityRole={barTitle ? 'header' : undefined}
          numberOfLines={1}
          style={styles.title}
        >
          {capitalizeBarTitle ? capitalizeFirstLetter(barTitle) : barTitle}
        </Text>
        <View style={styles.right}>{rightComponent}</View>
      </View>
    </>
  );
}

/** Letters that fit beside the chevron; a longer title has smaller ones. */
const LONG_TITLE = 23;

const BAND_SPACING = normalizeWidPx(10);

const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: TITLE_BAR_HEIGHT,
    paddingVertical: BAND_SPACING,
    backgroundColor: colors.brand20,
  },
  left: {
    alignItems: 'flex-start',
    width: 'auto',
    height: 'auto',
    minWidth: normalizeWidPx(51),
    paddingLeft: normalizeWidPx(16),
    paddingRight: normalizeWidPx(10),
    // The chevron can be pressed over the whole height of the band.
    alignSelf: 'stretch',
    marginVertical: -BAND_SPACING,
  },
  down: { transform: [{ rotate: '-90deg' }] },
  title: {
    flex: 1,
    paddingHorizontal: normalizeWidPx(6),
    textAlign: 'center',
  },
  right: { alignItems: 'flex-end', minWidth: normalizeWidPx(51), paddingRight: normalizeWidPx(16) },
});
