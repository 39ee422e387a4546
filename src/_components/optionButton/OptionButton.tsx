import type { StyleProp, ViewStyle } from 'react-native';
import { StyleSheet } from 'react-native';
import { colors, normalizeWidPx, touchHeight } from '@/config/theme';
import { Icon, type IconName } from '../icon';
import { Text } from '../text';
import { Touchable } from '../touchable';

type OptionButtonProps = {
  option: { text: string };
  onPress: () => void;
  /** Shows where the press leads. By default an arrow to the right: further into the app. */
  iconName?: IconName;
  iconSize?: number;
  /** The first of a list has a line above it too. */
  isFirst?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** A row of a list of choices that each lead somewhere. */
export const OptionButton = ({
  option,
  onPress,
  iconName = 'chevron-right',
  iconSize = 24,
  isFirst = false,
  style,
}: OptionButtonProps) => (
  <Touchable aria-label={option.text} onPress={onPress} style={[styles.row, isFirst && styles.first, style]}>
    <Text style={styles.text}>{option.text}</Text>
    <Icon name={iconName} size={normalizeWidPx(iconSize)} />
  </Touchable>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalizeWidPx(8),
    minHeight: touchHeight(50),
    borderBottomWidth: 1,
    borderColor: colors.defaultGray30,
  },
  first: { borderTopWidth: 1 },
  text: { flex: 1 },
});
