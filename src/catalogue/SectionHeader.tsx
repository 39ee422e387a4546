import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon, Text, Touchable } from '@/_components';
import { colors, normalizeWidPx, PAGE_EDGE } from '@/config/theme';

type SectionHeaderProps = {
  boldTitle: string;
  regularTitle?: string;
  subtitle?: string;
  /** Opens the whole list, of which the section shows the beginning. */
  onMorePress?: () => void;
  moreText?: string;
  /** For a screen reader, in place of `moreText`: several sections on a page may have the same one. */
  moreLabel?: string;
  style?: StyleProp<ViewStyle>;
};

/** Stands above a strip or a grid. */
export const SectionHeader = ({
  boldTitle,
  regularTitle,
  subtitle,
  onMorePress,
  moreText = 'ver mais',
  moreLabel,
  style,
}: SectionHeaderProps) => (
  <View style={[styles.header, style]}>
    <View style={styles.titles}>
      <Text role="heading" look="title" numberOfLines={regularTitle ? 2 : 1}>
        {boldTitle}
        {regularTitle && <Text face="montserratRegular"> {regularTitle}</Text>}
      </Text>
      {subtitle && <Text look="small">{subtitle}</Text>}
    </View>
    {onMorePress && (
      <Touchable aria-label={moreLabel} hitSlop={14} onPress={onMorePress}>
        <Text look="label" face="montserratBold" color="newBrand">
          {moreText}
        </Text>
      </Touchable>
    )}
  </View>
);

/** The last tile of a strip that shows only the beginning of a list. */
export const MoreTile = ({ onPress }: { onPress: () => void }) => (
  <Touchable onPress={onPress} style={styles.more}>
    <Icon name="add" size={normalizeWidPx(28)} color={colors.newBrand} />
    <Text look="label" face="montserratBold" color="newBrand">
      Ver mais
    </Text>
  </Touchable>
);

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidPx(12), paddingHorizontal: PAGE_EDGE },
  titles: { flex: 1, gap: normalizeWidPx(2) },
  more: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalizeWidPx(4),
    width: normalizeWidPx(98),
    borderRadius: normalizeWidPx(10),
    borderWidth: 1,
    borderColor: colors.lightGrayToBorder,
    backgroundColor: colors.white,
  },
});
