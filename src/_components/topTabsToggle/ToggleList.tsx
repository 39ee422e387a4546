import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors, normalizeWidPx } from '@/config/theme';
import { Text } from '../text';
import { Touchable } from '../touchable';

export type ToggleSide = 'first' | 'second';

type ToggleListProps = {
  activeList: ToggleSide;
  /** Called for a press on the other side; the owner decides whether to switch. */
  handleToggle: () => void;
  firstList: string;
  secondList: string;
  /** "gray" for the grey header, anything else for the white one. */
  background?: string;
  containerCustomStyle?: StyleProp<ViewStyle>;
};

export function ToggleList({
  activeList,
  handleToggle,
  firstList,
  secondList,
  background,
  containerCustomStyle,
}: ToggleListProps) {
  const sides = [
    { side: 'first', name: firstList },
    { side: 'second', name: secondList },
  ];
  return (
    <View
      accessibilityRole="tablist"
      style={[styles.header, background === 'gray' && styles.grayHeader, containerCustomStyle]}
    >
      {sides.map(({ side, name }) => {
        const isActive = side === activeList;
        return (
          <Touchable
            key={side}
            accessibilityRole="tab"
            aria-selected={isActive}
            activeOpacity={0.7}
            disabled={isActive}
            onPress={handleToggle}
            style={[styles.tab, isActive && styles.activeTab]}
          >
            <Text
              face={isActive ? 'montserratBold' : undefined}
              size="sizeBody"
              color={isActive ? 'white' : undefined}
              style={styles.name}
            >
              {name}
            </Text>
          </Touchable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    justifyContent: 'center',
    marginHorizontal: normalizeWidPx(12),
    marginVertical: normalizeWidPx(24),
    borderRadius: normalizeWidPx(34),
    backgroundColor: colors.white,
  },
  grayHeader: { backgroundColor: colors.defaultGray100 },
  tab: {
    flex: 1,
    justifyContent: 'center',
    minHeight: 44,
    paddingVertical: normalizeWidPx(10),
    borderRadius: normalizeWidPx(30),
  },
  activeTab: { backgroundColor: colors.brand20 },
  name: { textAlign: 'center' },
});
